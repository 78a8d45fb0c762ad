namespace Olvix;

/// A service could not be reached, or said nothing that can be used.
public sealed class ServiceException(string message) : Exception(message);
