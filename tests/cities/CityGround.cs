using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Cities;

/// For tests of rules: a journey that has begun in Paris, without a service.
public abstract class CityGround : IDisposable
{
    protected CityGround()
    {
        Paris = Journey.Begin(GameContent.Shipped.Cities[0], cash: 0, Assets);
        Loop.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                Errors.Add(line.Text);
        };
    }

    private protected GameLoop Loop { get; } = new();
    private protected Assets Assets { get; } = new();
    private protected CityConfig Paris { get; }
    private protected List<string> Errors { get; } = [];
    private protected CityConfigBuilder Builder => Assets.Cities.CityConfigBuilder;

    private protected static Economy Economy => Wallet.Economy;

    public void Dispose() => Loop.Dispose();

    /// The game reads `json` in place of the remote value that shipped.
    private protected static void Serve(string key, string json) =>
        FirebaseManager.Declare(new Dictionary<string, string>(FirebaseManager.RemoteConfig) { [key] = json });

    private protected static LocationOptionBackendData Option(string key, string value, string type = "TEXT") =>
        new() { OptionKey = key, OptionValue = value, OptionType = type };
}
