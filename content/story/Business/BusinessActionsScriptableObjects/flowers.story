the flowers stall gets better
