the balloons stall gets better
