using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// What happens by itself. It depends only on the time that has passed, so days without the game are caught up in one call.
sealed class LivingWorld
{
    const string Collection = "world", Key = "state";

    /// Divides a day, so that all points of a week are counted before it closes.
    const long ScoreInterval = 3 * Minute;

    /// So many countries have neighbours of their own. Each adds a tenth to the world, and a guest can play under any flag.
    const int MostHomes = 12;

    /// A clock that is years ahead must not keep the player waiting.
    const long LongestCatchUp = 400 * Day;

    static readonly TimeSpan Pulse = TimeSpan.FromSeconds(10);

    readonly Documents _documents;
    readonly GameContent _content;
    readonly TimeProvider _clock;
    readonly Others _others;
    readonly Action<string> _log;
    readonly Shelf<State> _state;
    readonly Agenda _agenda;
    readonly Settlers _settlers;
    readonly Scoring _scoring;
    readonly Acquaintances _acquaintances;
    long _nextScores;
    long _failed;

    public LivingWorld(Documents documents, GameContent content, TeamServices teams, TimeProvider clock, Others others, Action<string> log)
    {
        _documents = documents;
        _content = content;
        _clock = clock;
        _others = others;
        _log = log;
        _state = new(documents, Collection);
        _agenda = new(documents, clock, log);
        _acquaintances = new(documents);
        var profiles = new Profiles(content);
        Population = new(documents);
        _settlers = new(content, Population, profiles, teams.Teams);
        _scoring = new(Population, profiles, teams.Teams);
        Raids = new(documents, content, Population, _acquaintances, _agenda);
        Invitations = new(documents, _settlers, _acquaintances, _agenda, HomeOf);
        Rivals = new(documents, content, Population, teams.Teams, _agenda);
        TeamLife.Begin(documents, content, teams, Population, _agenda);
        _agenda.On(Occasion.Settling, (it, _) => Settle(it.Detail!), WhenOverdue.Kept);
    }

    public Population Population { get; }
    public RaidLife Raids { get; }
    public Invitations Invitations { get; }
    public Rivals Rivals { get; }

    /// The time up to which the simulated players have played; 1970 where there are none.
    public static DateTimeOffset TimeIn(Documents documents) =>
        DateTimeOffset.FromUnixTimeSeconds(new Shelf<State>(documents, Collection).Get(Key)?.Until ?? 0);

    /// Begins at once on another thread, and goes on until the timer is disposed of.
    public ITimer Start() => _clock.CreateTimer(_ => Advance(_clock.GetUtcNow()), null, TimeSpan.Zero, Pulse);

    /// Called before every request for player data, and costs nothing while nothing is due. The first call makes the world.
    public void Advance(DateTimeOffset time)
    {
        var now = time.ToUnixTimeSeconds();
        if (!IsDue(now))
            return;
        lock (_state)
        {
            if (!IsDue(now))
                return;
            // Requests that come meanwhile wait for the end.
            _nextScores = 0;
            try
            {
                _nextScores = _documents.Together(() => CatchUp(now)) / ScoreInterval * ScoreInterval + ScoreInterval;
            }
            catch (Exception e)
            {
                // The player's own requests may still succeed, as on a full disk.
                Population.Forget();
                _failed = now;
                _log($"The other players stand still: {(DatabaseErrors.FaultOf(e) == null ? e : e.Message)}");
            }
        }
    }

    /// A real player has saved. Call it inside that transaction.
    public void Meet(string player, JsonObject document)
    {
        if (document.Text("CountryCode") is not { } country)
            return;
        var known = _acquaintances.Get(player);
        if (known == null)
        {
            _acquaintances.Put(player, known = new());
            Raids.Watch(player);
        }
        // Who tries out one flag after the other does not get new neighbours each time.
        if (_agenda.Now - known.GotNeighbours < Day || !LacksNeighbours(country))
            return;
        _acquaintances.Put(player, known with { GotNeighbours = _agenda.Now });
        _agenda.Plan(new(_agenda.Now, Occasion.Settling, Detail: country));
    }

    bool LacksNeighbours(string country) =>
        _state.Get(Key) is { Homes: { Count: < MostHomes } homes } && !homes.Contains(country) && _content.Countries.Any(it => it.Code == country);

    void Settle(string country)
    {
        if (!LacksNeighbours(country))
            return;
        var state = _state.Get(Key)!;
        _settlers.SettleCountry(HomeOf(country), new(state.Seed, country), state.Until);
        _state.Put(Key, state with { Homes = [.. state.Homes, country] });
    }

    bool IsDue(long now) => now >= Math.Min(_nextScores, _agenda.NextDue) && Math.Abs(now - _failed) >= Pulse.TotalSeconds;

    /// Real players sit at this computer or beside it, so their neighbours keep its hours.
    Homeland HomeOf(string country) => new(country, _clock.LocalTimeZone.BaseUtcOffset.TotalHours);

    /// Returns the time up to which points are counted. A clock that goes back undoes nothing.
    long CatchUp(long now)
    {
        var state = _state.Get(Key) ?? Make(now);
        _agenda.Seed = state.Seed;
        var until = now / ScoreInterval * ScoreInterval;
        var from = Math.Max(state.Until, until - LongestCatchUp);
        if (until > from)
            _settlers.AddNewcomers(state.Seed, from, until);
        _agenda.RunUntil(now);
        if (until <= from)
            return state.Until;
        _scoring.Advance(from, until);
        // Once a day is enough. Some older worlds began with fewer teams, and real friends can fill one.
        if (until / Day != from / Day)
            state.Homes.ForEach(it => _settlers.FoundMissingTeams(it, _agenda.LuckFor($"teams of {it}"), until));
        _state.Put(Key, _state.Get(Key)! with { Until = until });
        return until;
    }

    State Make(long now)
    {
        var state = new State(_others.Seed ?? Random.Shared.NextInt64(), now, [ContentApi.CountryHere(_content).Code]);
        _settlers.SettleWorld(HomeOf(state.Homes[0]), new(state.Seed), now);
        _state.Put(Key, state);
        return state;
    }

    /// `Homes` are the countries that have been given neighbours for a real player.
    sealed record State(long Seed, long Until, List<string> Homes);
}
