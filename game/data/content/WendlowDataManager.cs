using System.Globalization;

namespace Wendlow;

/// Fetches what the game is about. What it cannot go on without is waited for; all else may fail, and is none then. Data counts even with a refusal.
/// Most names of calls end in ".php"; they are only names.
public sealed partial class WendlowDataManager(ContentBackend content)
{
    public static WendlowLocales CurrentLocale => (WendlowLocales)WendlowI2Manager.GetLocale();

    static (string, string) Locale => In(CurrentLocale);

    static (string, string) Dev => Flag("dev", WendlowUserDataManager.HasDevMode);

    static (string, string) Seed => Field("seed", Game.Chance.Int(1_000_000));

    static (string, string) In(WendlowLocales locale) => Field("locale_id", (int)locale);

    static (string, string) Field(string name, long number) => (name, Number(number));

    static (string, string) Flag(string name, bool on) => (name, on ? "1" : "0");

    static string Number(long number) => number.ToString(CultureInfo.InvariantCulture);

    static ServiceException Nothing(string endpoint) => new($"\"{endpoint}\" brought nothing.");

    Task<ContentBackendResult<T>?> Post<T>(string endpoint, bool insist, params (string Name, string Value)[] fields) =>
        content.SendPostRequest<T>(endpoint, fields.ToDictionary(it => it.Name, it => it.Value), insist);

    /// Gives up when the service stays silent.
    async Task<T?> Ask<T>(string endpoint, params (string, string)[] fields) where T : class => (await Post<T>(endpoint, insist: false, fields))?.Data;

    /// Waits as long as the service is silent. A refusal ends the wait.
    async Task<T?> Find<T>(string endpoint, params (string, string)[] fields) where T : class => (await Post<T>(endpoint, insist: true, fields))?.Data;

    async Task<T> Require<T>(string endpoint, params (string, string)[] fields) where T : class => await Find<T>(endpoint, fields) ?? throw Nothing(endpoint);
}
