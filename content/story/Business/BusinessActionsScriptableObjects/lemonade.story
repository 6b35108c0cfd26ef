the lemonade stall gets better
