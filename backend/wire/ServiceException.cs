namespace Olvix;

/// A service could not be reached, said no, or said nothing that can be used.
public sealed class ServiceException(string message, int refusal = 0) : Exception(message)
{
    /// The code with which the service said no; 0 when it did not.
    public int Refusal => refusal;
}
