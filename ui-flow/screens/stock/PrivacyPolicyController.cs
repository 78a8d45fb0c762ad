namespace Vistrel;

/// Lets the game go on only after consent to the privacy policy, once on each device. So far only a door of the developer menu leads here.
public sealed class PrivacyPolicyController
{
    public const string ACCEPTED_GDPR_PREFKEY = "AcceptedGDPR";

    public bool HasGivenConsent() => Preferences.Device.Int(ACCEPTED_GDPR_PREFKEY) == 1;

    public Task<bool> GiveConsent()
    {
        Preferences.Device.Set(ACCEPTED_GDPR_PREFKEY, 1);
        Preferences.Device.Save();
        return Task.FromResult(true);
    }

    /// Asks unless she has accepted before. If she declines, the program ends and the caller is cancelled.
    public async Task PrivacyPolicyFlow(IResultViewController<bool> consentScreen, FlowStack stack)
    {
        if (!HasGivenConsent() && await stack.Push(consentScreen))
            await GiveConsent();
        if (HasGivenConsent())
            return;
        App.Quit();
        throw new OperationCanceledException("Halting execution, could not confirm consent");
    }
}
