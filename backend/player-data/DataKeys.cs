using System.Collections.Concurrent;

namespace Olvix;

/// The ids under which the service knows this machine's records, one for each endpoint. They make the next start the same player's.
public static class DataKeys
{
    public const string Player = "player";
    public const string Installation = "installation";
    public const string Nobody = "N/A";

    static readonly ConcurrentDictionary<string, string> Names = new();

    public static string? Get(string endpoint) => Preferences.Device.Text(NameOf(endpoint));

    public static void Set(string endpoint, string? id)
    {
        Preferences.Device.Set(NameOf(endpoint), id);
        // Losing these means losing the player.
        Preferences.Device.Save();
    }

    /// The player whose document of this type is played here.
    public static string PlayerOf(Type? type) => Get(OfDocument(type)) ?? Nobody;

    /// The endpoint whose key names a document of this type.
    public static string OfDocument(Type? type) => ApiAttribute.EndpointOf(type) ?? Player;

    static string NameOf(string endpoint) => Names.GetOrAdd(App.Id + endpoint, static id => "q_" + Encryption.Sha1(id));
}
