namespace Workshop;

/// Something the reader of the build's output has to mend; its message is the one line he sees.
sealed class Fault(string message) : Exception(message);
