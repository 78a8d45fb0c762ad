/*
 * Builds one world with a founded team and six started players, and wraps the calls that tests
 * make about teams, chat and lives. Open comes first: it fills the callers, founds the team and
 * stores its id, which Change, Say, Chat, Raise and Team then use. The helpers take players by
 * role name and look up their ids just before they post. Disposing the club ends its world.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Wendlow.Server;

namespace Tests.Service;

/// A team of four with a fifth at the door and a stranger, each on a machine of her own. Everybody has 100 points.
sealed class Club : IAsyncDisposable
{
    /// <summary>
    /// The order counts: Open lets the first found the team and takes 1 to 3 as its further
    /// members, so a new name must not shift these places.
    /// </summary>
    static readonly string[] Names = ["leader", "admin", "member", "mate", "waiting", "stranger"];

    readonly Dictionary<string, Caller> _callers = [];

    public World World { get; private init; } = null!;
    public string Id { get; private set; } = "";

    public Caller this[string name] => _callers[name];

    public static async Task<Club> Open()
    {
        var club = new Club { World = await World.Start(guests: Names) };
        foreach (var name in Names)
        {
            // Start has to finish before Save, which sends the installation and the player id that
            // Start fills in.
            var caller = club._callers[name] = await club.World.Caller(World.KeyOf(name)).Start();
            await caller.Save($$"""{"Username":"{{name}}","PlayerScore":100,"UserProfileData":{"ProfileAvatarIndex":2,"ProfileColorIndex":5} }""");
        }
        var founded = await club.Post("leader", "teams", new { Name = "Foxes", Description = "We travel", Public = true, Players = club.Ids("leader") });
        club.Id = (string)founded["data"]!["id"]!;
        // The range ends before 4, so admin, member and mate enter, each by a call in her own
        // name.
        foreach (var name in Names[1..4])
            await club.Change(name, "push", "Players", name);
        // The leader names the admin only after that player is a member, and the team stops being
        // public before the fifth asks for her place.
        await club.Change("leader", "push", "Admins", "admin");
        await club.Post("leader", "teams", new { Public = false }, club.Id);
        await club.Change("waiting", "push", "PendingPlayers", "waiting");
        return club;
    }

    public string[] Ids(params string[] names) => [.. names.Select(name => this[name].Player)];

    /// <summary>
    /// The body is declared as object, so the serializer goes by its runtime type and writes the
    /// member names as they stand in the anonymous types.
    /// </summary>
    public Task<JsonNode> Post(string caller, string endpoint, object body, string key = "") =>
        this[caller].Post(endpoint, JsonSerializer.Serialize(body), key);

    /// Enters a player in a list of the team or of a message ("push"), or takes her out ("pull").
    public Task<JsonNode> Change(string caller, string verb, string list, string player, string? message = null)
    {
        // A message id turns the call to the chat and becomes its key; without one the key is the
        // team's id.
        var type = message == null ? "teams" : "chat";
        return verb == "push"
            ? Post(caller, verb, new { PushType = type, PushField = list, PushValues = Ids(player) }, message ?? Id)
            : Post(caller, verb, new { PullType = type, PullField = list, PullValues = Ids(player) }, message ?? Id);
    }

    /// <summary>
    /// With "about" the message carries another player's id while the caller still makes the call.
    /// </summary>
    public Task<JsonNode> Say(string caller, ChatKind kind, string text = "", string? about = null, string? team = null) =>
        Post(caller, "chat-send", new { TeamId = team ?? Id, PlayerId = this[about ?? caller].Player, MessageType = (int)kind, Message = text });

    public Task<JsonNode> Chat(string caller) => Post(caller, "chat-list", new { Match = new { team_id = "$id " + Id }, Limit = 500 });

    public Task<JsonNode> Give(string caller, string to, string? from = null) =>
        Post(caller, "life-send", new { PlayerId = this[to].Player, SenderId = this[from ?? caller].Player });

    public Task<JsonNode> Gifts(string caller, string? of = null) =>
        Post(caller, "life-list", new { Match = new { player_id = "$id " + this[of ?? caller].Player } });

    /// Brings the team points, the caller's own or those of somebody else.
    public Task<JsonNode> Raise(string caller, int points, string? of = null) => Post(caller, "inc", new
    {
        Type = "teams",
        Criterias = new { _id = Id },
        Incs = new { Score = points, WeeklyScore = points, MonthlyScore = points },
        PlayerId = this[of ?? caller].Player,
    });

    /// The team as everybody can read it; none when it is gone.
    public async Task<Team?> Team() =>
        (await Post("stranger", "find", new { Type = "teams", Criterias = new { _id = Id } }))["data"]!["Items"].Deserialize<Team[]>()!.SingleOrDefault();

    /// Everything that is stored about teams and players.
    public string Everything()
    {
        // Read straight from the store, past the service, so that a test can search or compare
        // what really lies there.
        string[] collections = ["teams", "chat", "life_requests", "memberships", "player"];
        return string.Concat(collections.SelectMany(it => World.Documents.Find(new(it))).Select(it => it.ToJsonString()));
    }

    public ValueTask DisposeAsync() => World.DisposeAsync();
}
