the ice stall gets better
