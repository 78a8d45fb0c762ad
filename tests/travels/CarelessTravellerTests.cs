using System.Collections.Concurrent;
using LiveOps;
using Newtonsoft.Json.Linq;
using Tallymar;
using Tests.Backend;
using Tests.Startup;
using Wendlow;
using Wendlow.Server;
using Line = Tests.Backend.Line;

namespace Tests.Travels;

/// Does whatever comes to her mind, on a line that loses answers and by a clock that jumps, and closes the game over whatever is on the screen.
/// For more journeys: `WENDLOW_JOURNEYS=100 dotnet test --filter CarelessTravellerTests`.
public sealed class CarelessTravellerTests() : TravelGame(new(1))
{
    const int Days = 5;

    static readonly int Most = int.TryParse(Environment.GetEnvironmentVariable("WENDLOW_JOURNEYS"), out var journeys) ? journeys : 2;

    readonly ConcurrentDictionary<string, int> _calls = [];
    Chance _chance = new(1);
    uint _seed;
    Line? _line;
    bool _isLineBad;

    // The balances that this run of the game has sent last.
    JToken? _sent;
    CancellationToken _run;

    public static TheoryData<uint> Journeys => [.. Enumerable.Range(0, Most).Select(it => SameThrows.Seed + (uint)it)];

    [Theory]
    [MemberData(nameof(Journeys))]
    public void Home_and_all_that_is_hers_are_found_again(uint seed)
    {
        _chance = Loop.Chance = new(_seed = seed);
        Loop.Drawing = LookAfterHer;
        BeginAtHome();
        SetOut();
        Restart();
        for (var day = 0; day < Days; day++)
        {
            _isLineBad = _chance.Hit(0.5f);
            for (var act = _chance.Int(5, 40); act > 0; act--)
                Act();
            if (_chance.Hit(0.3f))
                Jump(_chance.Float(-30, 200));
            if (_chance.Hit(0.5f))
                Restart();
            Loop.StepUntil(() => !Loop.WorksOutside);
            _isLineBad = false;
            // The game asks again for what it has missed.
            Player.Wait(6);
            PlayUntil(() => MayRoll, limit: 600);
            Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
            Compare();
            ComparePoints();
        }
    }

    /// Everything is open to her, she can afford it, and she has mates.
    void SetOut()
    {
        ClaimLevels();
        Wallet.Economy.AddItem(HomeScreen.Items.ThousandExperience.Create(2));
        Wallet.Earn("Cash".GetEconomyItem(50000)!, "Setting out");
        Wallet.Earn("Dice".GetEconomyItem(900)!, "Setting out");
        var teams = WendlowManager.TeamsManager;
        Loop.Run(async () => await teams.JoinTeam((await teams.GetTeams(maxMembers: 40))[0].Id!));
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
    }

    void Act()
    {
        if (_chance.Hit(0.1f))
            Player.Strike(_chance.Pick([Key.Escape, Key.Enter]));
        // Chance alone would too rarely pick what the game is about: the right answer and "Roll".
        else if ((RightAnswerInSight ?? Player.Read(text => text == "Roll")) is { } next && _chance.Hit(0.5f))
            Player.Tap(next.Box.Center);
        else
            TapAnything(_chance);
        Player.Wait(_chance.Float(0, 3));
        Compare();
    }

    /// As when the computer has slept, or somebody sets its clock. The world's time never goes back.
    void Jump(float hours)
    {
        Note($"{hours:f0} hours");
        var before = DeviceClock.Utc;
        DeviceClock.Move(TimeSpan.FromHours(hours));
        LetPass(TimeSpan.FromHours(Math.Max(0, hours)));
        App.Beat(before, 0);
        App.Beat(DeviceClock.Utc, 0);
        Loop.StepUntil(() => !Loop.WorksOutside);
        // What has grown meanwhile is hers before she closes the game.
        Player.Wait(1);
    }

    /// Begins anew. Now and then all is saved before, as when one closes the window, and then the start may change nothing.
    void Restart()
    {
        Note("a new start");
        if (_line == null)
            WaitFor(world => Task.FromResult(_line = new(world) { Faults = FaultOf }));
        var connect = async () => await Connect() with { Address = _line!.Address };
        if (!_isLineBad && _chance.Hit(0.5f))
            SaveAndBegin(connect);
        else
            Begin(connect);
        Loop.Step();
    }

    /// Calls come from several threads, so what becomes of one hangs on its name and number, not on the next draw.
    Fault FaultOf(string call)
    {
        if (!_isLineBad)
            return Fault.None;
        var number = _calls.AddOrUpdate(call, 1, (_, last) => last + 1);
        return new Chance($"{call} {number}".Aggregate(_seed, (sum, letter) => sum * 31 + letter)).Hit(1 / 3f) ? Fault.AnswerIsLost : Fault.None;
    }

    /// What she sees must agree with what she has, that with what the statistics have heard, and what was sent with what the service has stored.
    void Compare()
    {
        if (!IsHome)
            return;
        CompareCounters();
        foreach (var (type, amount) in Bookkeeper.Books())
            if (Owned(type) != amount)
                Fail($"She has {Owned(type)} {type}, and by the books {amount}.");
        // Nothing may have been saved yet, or a save is on its way or waits for its next try.
        if (_sent == null || Loop.WorksOutside || WendlowUserDataManager.SaveFailure != null)
            return;
        using var documents = new Documents(Database);
        var stored = JObject.Parse(documents.Get("player", WendlowUserDataManager.PlayerID)!["Currencies"]!.ToJsonString());
        if (!JToken.DeepEquals(stored, _sent))
            Fail($"The service has stored {stored}, and was sent {_sent}.");
    }

    void ComparePoints()
    {
        using var documents = new Documents(Database);
        foreach (var running in HomeScreen.EventFeatureController.GetActiveFeatures())
            if (running is { FeatureContent: BaseGameEvent { IsUnlocked: true } } && running.GetGameEvent() is { Type: not EventType.Solo } contest)
                ComparePoints(running.TypeName!, contest, new(documents));
    }

    /// The points that she sees must be those of the service, once all have gone out. An event that she has not joined she joins.
    void ComparePoints(string type, GameEvent contest, EventGroups groups)
    {
        if (!contest.IsJoined())
        {
            Loop.Run(() => contest.Join());
            return;
        }
        var seen = Owned(type);
        Loop.Run(contest.GetGameEventPlayers<GameEventPlayer>);
        var row = groups.Get(EventsManager.GetEventGroupId(contest)) is { } group
            ? groups.RowOf(group, contest.Type == EventType.Team ? WendlowManager.TeamsManager.TeamId : OlvixApi.PlayerID) : null;
        var stored = row?.Shares?.GetValueOrDefault(OlvixApi.PlayerID!) ?? row?.Score;
        if (seen != stored)
            Fail($"She sees {seen} points of {type}, and the service has {stored?.ToString() ?? "no row of hers"}.");
    }

    /// All that she has is there, which takes a moment after each start.
    static bool IsHome => WendlowUserDataManager.HasData && EconomyManager.Current?.GetFactory("LootCrate") != null;

    /// Runs in each frame.
    void LookAfterHer()
    {
        // A lost answer may fail whatever needed it, but the game must not stumble over that. Why a screen has failed stands in a line of its own.
        if (_isLineBad)
            Errors.RemoveAll(it => it.Exception is not (NullReferenceException or InvalidOperationException or ArgumentException or KeyNotFoundException
                or IndexOutOfRangeException or InvalidCastException) || it.Exception.Message.StartsWith("Error in view controller", StringComparison.Ordinal));
        if (!IsHome)
            return;
        Bookkeeper.TakeOver();
        if (_run == Game.RunToken)
            return;
        (_run, _sent) = (Game.RunToken, null);
        WendlowUserDataManager.OnSendDataToBackend += () => _sent = SameJourney.Document()["Currencies"];
    }
}
