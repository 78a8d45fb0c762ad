namespace Wendlow;

/// Asks the player what she agrees to, and keeps her answer.
public interface IConsentProvider
{
    string Name { get; }

    /// True when she has to be asked.
    Task<bool> Initialize();

    /// The short question. Ends when she has answered.
    Task ShowFirstLayer();

    /// A switch for each purpose. Ends when she has left it.
    Task ShowSecondLayer();

    /// Forgets her answer. True when she has to be asked again.
    Task<bool> ClearUserConsent();
}
