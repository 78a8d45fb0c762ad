/*
 * Runs the real routes on a local web server over a database filled with made-up players. The
 * first use of `Instance` builds it all and waits until the server is up; later uses share that
 * one world. Callers take a player's id from `Player` and send requests to `Address`, with
 * `Envelope` made for the same address. The database lies in a temporary folder that is deleted
 * when the process exits.
 */
using System.Net;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Tests.Service;
using Wendlow.Content;
using Wendlow.Server;

namespace Bench;

/// A service with a hundred thousand players, and beside them an endpoint that does nothing: what the web server itself costs.
sealed class BusyWorld
{
    public const string EmptyPath = "nothing";

    const int Players = 100_000;
    const int Countries = 40;

    static readonly Lazy<BusyWorld> Shared = new(() => new());

    BusyWorld()
    {
        var folder = Directory.CreateTempSubdirectory("bench").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, true);
        var settings = Settings.Load(folder, _ => { });
        var documents = new Documents(Path.Combine(folder, "world.db"));
        documents.Together(() => { Fill(documents); return 0; });
        var content = GameContent.Shipped;
        var media = new Media(Path.Combine(AppContext.BaseDirectory, "art.zip"));
        // Port 0 lets the system pick a free one, so the address can be read only after the start.
        var app = Host.Start(IPAddress.Loopback, 0, it =>
        {
            Routes.Map(it, settings, documents, content, media, TimeProvider.System, ServiceLog.None);
            it.Map("/" + EmptyPath, _ => Task.CompletedTask);
        }).Result;
        Address = app.Urls.First() + "/";
        Envelope = new(settings.Connect(new(Address), Settings.ThisMachine));
    }

    public static BusyWorld Instance => Shared.Value;

    public string Address { get; }
    public Envelope Envelope { get; }

    /// <summary>
    /// Numbers wrap at the count of players, so any that is not negative gives a stored id: 100,001
    /// gives that of 1, and 255 ends in "ff" after 22 zeros.
    /// </summary>
    public static string Player(int number) => $"{number % Players:x24}";

    /// <summary>
    /// The same number always gives the same document. Score for 2: 15,838 % 15,000 = 838.
    /// </summary>
    public static JsonObject Document(int number) => new()
    {
        ["useDevMode"] = false,
        ["Username"] = "Player " + number,
        ["CountryCode"] = "C" + number % Countries,
        ["PlayerScore"] = number * 7919L % 15000,
        ["PlayerScoreTimestamp"] = 1767225600 + number,
        ["CurrentCityId"] = 1 + number % 12,
        ["UserProfileData"] = new JsonObject { ["ProfileAvatarIndex"] = number % 16, ["EquippedSouvenirs"] = new JsonArray("", "", "", "", "") },
        ["Currencies"] = new JsonObject { ["currencies"] = new JsonObject { ["Items"] = new JsonArray([.. Enumerable.Range(0, 20).Select(Balance)]) } },
    };

    static JsonNode Balance(int number) => new JsonObject { ["_typeName"] = "Balance" + number, ["_amount"] = number * 100 };

    // The players of this machine, so that it may save them.
    static void Fill(Documents documents)
    {
        for (var i = 0; i < Players; i++)
        {
            documents.Put(Accounts.Players, Player(i), Document(i));
            documents.Put(Accounts.Installations, Player(i), new() { ["Machine"] = Settings.ThisMachine, ["Player"] = Player(i) });
        }
    }
}
