/*
 * Runs a simulated world in a database file of its own, for tests that move the time by hand. The
 * constructor opens the services, advances the world by zero seconds and then starts Her. After
 * that Pass moves the clock and the world with it, Do wraps a change in one call of
 * Documents.Together, and Enter, Score and Standings go through the event endpoints as JSON.
 * Restart replaces the service objects, so a test has to read them from the properties again
 * instead of keeping them.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Wendlow.Content;
using Wendlow.Server;

namespace Tests.Service;

/// A world with simulated players and one real one, whose clock stands still until the test moves it.
sealed class Neighbourhood : TimeProvider, IDisposable
{
    public const string Her = "aaaaaaaaaaaaaaaaaaaaaaaa", HerName = "Wanda", Device = "a-device";

    /// A Monday morning, less than sixty days before the weeks begin anew with the year.
    public static readonly long Beginning = new DateTimeOffset(2025, 11, 17, 10, 0, 7, TimeSpan.Zero).ToUnixTimeSeconds();

    /// <summary>
    /// Every instance has its own folder, so two worlds can live in one test, and Restart finds the
    /// same file again.
    /// </summary>
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("others");
    readonly GameContent _content;
    readonly long _seed;
    EventApi _events = null!;

    public Neighbourhood(GameContent? content = null, long seed = 1200)
    {
        (_content, _seed) = (content ?? Content, seed);
        Open();
        Pass(0);
        Begin(Her, HerName);
    }

    public static GameContent Content => GameContent.Shipped;
    public static string HerCountry => ContentApi.CountryHere(Content).Code;

    public long Now { get; private set; } = Beginning;
    public Documents Documents { get; private set; } = null!;
    public Teams Teams { get; private set; } = null!;
    public Chat Chat { get; private set; } = null!;
    public Gifts Gifts { get; private set; } = null!;
    public LivingWorld World { get; private set; } = null!;
    public Team HerTeam => Teams.Of(Her)!;

    /// What was said in her team, the oldest first.
    public List<ChatMessage> Messages => [.. Chat.Page(HerTeam.Id, GetUtcNow()).AsEnumerable().Reverse()];

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => Seconds.Time(Now);

    public Person Person(string id) => World.Population.Get(id)!;

    public JsonObject Document(string player) => Documents.Get(Accounts.Players, player)!;

    /// A search answers with a page, so it goes on until one is empty.
    public List<JsonObject> All(string collection)
    {
        // Skip grows by what has been gathered: after pages of 100 and 30 rows the third search
        // skips 130, comes back empty and ends the loop.
        var all = new List<JsonObject>();
        while (Documents.Find(new(collection) { Skip = all.Count }).ToList() is [_, ..] page)
            all.AddRange(page);
        return all;
    }

    /// <summary>
    /// The world advances first, then the periods roll if the day number has changed. From
    /// Beginning, at 10:00:07, a step of 13 hours stays within the day and one of 14 hours crosses
    /// midnight. Zero seconds still advance the world, and a negative step sets the clock back.
    /// </summary>
    public void Pass(long seconds)
    {
        Now += seconds;
        World.Advance(GetUtcNow());
        Do(() => Teams.RollPeriods(GetUtcNow()), onlyIf: Now / Seconds.Day != (Now - seconds) / Seconds.Day);
    }

    /// A real player starts for the first time.
    public void Begin(string player, string name)
    {
        var document = new JsonObject { ["Username"] = name, ["CountryCode"] = HerCountry, ["PlayerScore"] = 900, ["CurrentCityId"] = Content.Cities[1].Id };
        Do(() =>
        {
            // Account, document and meeting share one change, and the document is stored before
            // the world meets the player.
            new Accounts(Documents, this).Install(player, Settings.ThisMachine, player, Device);
            Documents.Put(Accounts.Players, player, document);
            World.Meet(player, document);
        });
    }

    public void Restart()
    {
        // The file is closed before Open takes it again. Now is kept, so the world resumes at the
        // moment where it stopped.
        Documents.Dispose();
        Open();
        Pass(0);
    }

    public void Do(Action change, bool onlyIf = true)
    {
        if (onlyIf)
            Documents.Together(() => { change(); return 0; });
    }

    public void Found(bool open) => Do(() => Teams.Found(new() { Name = "Her own", Public = open, CreatorCountryCode = HerCountry }, Her, GetUtcNow()));

    /// She joins the largest open team of her country.
    public void JoinTeam() => Do(() => Teams.Admit(Teams.All().Where(it => it.Public && it.CreatorCountryCode == HerCountry).MaxBy(it => it.Members)!, Her));

    /// Waits until the event has been open for some seconds, and gives her group.
    public EventGroup Enter(string name, int level = 0)
    {
        var weekly = Content.Events.First(it => it.Name == name);
        var period = weekly.Schedules[0].Periods[0];
        // Counts from midnight of Beginning's Monday: day 1 gives (1 + 6) % 7 = 0 days, and day 0,
        // the Sunday, gives 6. Weeks are then added while the period's end is not later than Now,
        // so a running period is kept and one that ends this very second is skipped.
        var start = Beginning / Seconds.Day * Seconds.Day + ((int)period.Day + 6) % 7 * Seconds.Day + period.Hour * Seconds.Hour;
        while (start + period.Hours * Seconds.Hour <= Now)
            start += 7 * Seconds.Day;
        // If the period has been open for seven seconds or more, the clock stays where it is.
        Pass(Math.Max(start + 7 - Now, 0));
        return Enter(EventCalendar.IdOf(weekly, start, Teams.Of(Her)?.Id), weekly.Kind == EventKind.TeamRace, level);
    }

    public EventGroup Enter(long id, bool asTeam, int level = 0) => Enter(id, asTeam ? HerTeam.Id : Her, level);

    public EventGroup Enter(long id, string owner, int level = 0) =>
        new EventGroups(Documents).Get((string)Ask("pvp-join", new { EventId = id, EventSubId = level, PlayerId = owner })!)!;

    public void Score(EventGroup group, int points) => Ask("pvp-increase-dev", new { GroupId = group.Id, PlayerId = Her, Score = points });

    /// The rows of a group as her game gets them, the best first.
    public List<Standing> Standings(EventGroup group) =>
    [
        .. Ask("pvp-get-event-players", new { group.EventId, GroupId = group.Id, PlayerId = Her })!["Items"]!.AsArray()
            .Select(it => new Standing((string)it!["PlayerId"]!, (int)it["Score"]!, (long)it["Updated"]!)).OrderByDescending(it => it.Score),
    ];

    public List<Standing> Rivals(EventGroup group) => Standings(group).FindAll(it => it.Id != Her && it.Id != Teams.Of(Her)?.Id);

    public void Dispose()
    {
        // The database is closed first, as its file lies in the folder that is deleted next.
        Documents.Dispose();
        _folder.Delete(recursive: true);
    }

    JsonNode? Ask(string endpoint, object body)
    {
        // The property names of the anonymous objects become the JSON fields that an endpoint
        // reads, so renaming one changes the request.
        var call = new Call(Settings.ThisMachine, "", JsonSerializer.SerializeToNode(body)!.AsObject());
        return JsonSerializer.SerializeToNode(Documents.Together(() => _events.Endpoints["POST " + endpoint].Answer(call)).Data);
    }

    void Open()
    {
        // The order matters: each service is built on those above it, and the event endpoints take
        // their rivals from the finished world. They all share the one Documents.
        Documents = new(Path.Combine(_folder.FullName, "world.db"));
        Teams = new(Documents) { Seats = Teams.SeatsIn(Content) };
        Chat = new(Documents);
        Gifts = new(Documents, Teams, Chat);
        World = new(Documents, _content, new(Teams, Chat, Gifts), this, new(_seed), Assert.Fail);
        _events = new(Documents, new(Documents, this), Content, this, World.Rivals);
    }

    public sealed record Standing(string Id, int Score, long Updated);
}
