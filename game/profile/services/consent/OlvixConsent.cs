namespace Wendlow;

/// Asks the player for her consent before anything is counted, and lets her change her mind.
public sealed class OlvixConsent : MonoPersistentSingleton<OlvixConsent>
{
    static readonly PerRun<bool> Asked = new(() => false);

    /// The start needs nothing more from her.
    public static bool Done => Asked.Value;

    public IConsentProvider Provider { get; set; } = new LocalConsent();

    public void Request(bool forceShow) => Ask(forceShow).Forget();

    public async Task Manage()
    {
        await Provider.ShowSecondLayer();
        Asked.Value = true;
    }

    public async Task Reset()
    {
        try
        {
            Log.Info($"{Provider.Name} has cleared the consent. To be asked again: {await Provider.ClearUserConsent()}");
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error($"{Provider.Name} could not clear the consent: {e.Message}");
        }
    }

    /// A provider that fails or stays silent does not keep her from playing.
    async Task Ask(bool forceShow)
    {
        const float Patience = 10;
        try
        {
            var ready = Provider.Initialize();
            if (!ready.IsCompleted && !await ready.Within(Patience))
                throw new TimeoutException("It does not answer.");
            if (await ready || forceShow)
                await Provider.ShowFirstLayer();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error($"{Provider.Name} Initialization failed: {e.Message}");
        }
        Asked.Value = true;
    }
}
