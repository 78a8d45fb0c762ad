namespace Olvix;

/// A session listener that wants to know whether the player agrees to being measured.
public interface IConsentListener
{
    void ConsentCallback(bool consentStatus);
}
