using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Wendlow.Content;

/// The settings that can change while the game is out. settings/ declares their defaults, which the service sends and to which the game falls back.
public static class RemoteValues
{
    /// A development economy reads its own copies of these, with "Dev" behind the key.
    static readonly string[] OfTheEconomy = ["CityEconomy", "CashScale", "LocalsCashScale"];

    /// The values as they travel: flags as "1" and "0", because some are read as flag and as number, records as JSON.
    public static IReadOnlyDictionary<string, string> Texts(GameContent content)
    {
        var texts = content.Settings.ToDictionary(it => it.Key, it => Text(it.Value));
        foreach (var key in OfTheEconomy)
            texts.TryAdd(key + "Dev", texts[key]);
        return texts;
    }

    static string Text(JToken value) => value.Type switch
    {
        JTokenType.Boolean => (bool)value ? "1" : "0",
        JTokenType.String => (string)value!,
        _ => value.ToString(Formatting.None),
    };
}
