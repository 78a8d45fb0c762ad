namespace Workshop;

/// Something the reader of the build's output has to mend; its message is the one line she sees.
sealed class Fault(string message) : Exception(message);
