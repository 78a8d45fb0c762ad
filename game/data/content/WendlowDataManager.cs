using System.Globalization;

namespace Wendlow;

/// Fetches what the game is about: cities, questions, cards, news. What the game cannot go on without is waited for; all else may fail, and
/// is none then.
public sealed partial class WendlowDataManager(ContentBackend content)
{
    static (string, string) Dev => ("dev", WendlowUserDataManager.Data.UseDevMode ? "1" : "0");

    static (string, string) Seed => ("seed", Number(Game.Chance.Int(1_000_000)));

    static string Number(long number) => number.ToString(CultureInfo.InvariantCulture);

    async Task<T?> Ask<T>(string endpoint, params (string, string)[] fields)
    {
        var reply = await content.SendPostRequest<T>(endpoint, Form(fields));
        return reply == null ? default : reply.Data;
    }

    async Task<T> Require<T>(string endpoint, params (string, string)[] fields) where T : class =>
        await Find<T>(endpoint, fields) ?? throw new ServiceException($"\"{endpoint}\" brought nothing.");

    /// Waits as long as the service is silent, but takes no for an answer.
    async Task<T?> Find<T>(string endpoint, params (string, string)[] fields) where T : class =>
        (await content.SendPostRequest<T>(endpoint, Form(fields), insist: true))?.Data;

    static Dictionary<string, string> Form((string Name, string Value)[] fields)
    {
        var form = new Dictionary<string, string> { ["locale_id"] = Number(WendlowI2Manager.GetLocale()) };
        foreach (var (name, value) in fields)
            form[name] = value;
        return form;
    }
}
