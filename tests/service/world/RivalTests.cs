/*
 * Checks how simulated rivals score in each kind of event: league, gate, race, team race, chest,
 * destination and the board of all cities. A test enters a group through Neighbourhood, gives Her
 * some points or none, lets time pass and reads the rows as her game gets them. Where the way
 * matters as well as the end, Watch passes the time in steps and checks the rows after each.
 * Several tests enter the same event twice, because her earlier result sets the strength or the
 * tempo of the next rivals.
 */
using Wendlow.Server;
using static Tests.Service.Neighbourhood;
using static Wendlow.Server.Seconds;

namespace Tests.Service;

public sealed class RivalTests : IDisposable
{
    readonly Neighbourhood _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void In_the_league_the_usual_effort_ends_in_the_upper_quarter_and_rivals_rise_and_fall()
    {
        var group = _world.Enter("LeagueEventContent", level: 2);
        // The group is not full when she enters: five more rivals arrive within twenty minutes,
        // which makes 30 rows with hers.
        Assert.Equal(24, _world.Rivals(group).Count);
        _world.Pass(20 * Minute);
        Assert.Equal(29, _world.Rivals(group).Count);
        // Rivals are drawn from players who were active within the two days before the world
        // began.
        Assert.All(_world.Rivals(group), it => Assert.True(_world.Document(it.Id).Number("LastSessionEnded") > Beginning - 2 * Day));
        // The usual effort: 200 points and, in the third league, a tenth more, for the 156 of 166 hours that are left.
        _world.Score(group, 207);
        Watch(group, 5 * Hour);
        // FindIndex counts from zero, hence the 1. The sixth to eighth place of 30 is the edge of
        // the upper quarter.
        Assert.InRange(_world.Standings(group).FindIndex(it => it.Id == Her) + 1, 6, 8);
        var end = _world.Rivals(group);
        // She entered at level 2, and so did they: the first rises to 3, one in the middle stays
        // and the last falls to 1.
        Assert.Equal(3, _world.Document(end[0].Id).Whole("TrailmoorLeagueLevel"));
        Assert.Equal(2, _world.Document(end[12].Id).Whole("TrailmoorLeagueLevel"));
        Assert.Equal(1, _world.Document(end[^1].Id).Whole("TrailmoorLeagueLevel"));
        // After the end the table is final, and neither reopening the database nor another day may
        // change a score or a time.
        _world.Restart();
        _world.Pass(Day);
        Assert.Equal(end, _world.Rivals(group));
    }

    [Fact]
    public void The_next_rivals_are_measured_by_her_last_results()
    {
        var first = _world.Enter("GateEventContent");
        _world.Score(first, 1000);
        _world.Pass(4 * Day);
        // The best rival scores 2.4 times what is usual: 120 in the calendar, and then her own 1000.
        Assert.InRange(_world.Rivals(first)[0].Score, 120 * 2.4 * 0.9, 120 * 2.4 * 1.1);
        var second = _world.Enter("GateEventContent");
        _world.Pass(4 * Day);
        // Her 1000 points have replaced the calendar's 120 as the measure, so the best rival comes
        // to about 1000 * 2.4 = 2400.
        Assert.InRange(_world.Rivals(second)[0].Score, 2400 * 0.9, 2400 * 1.1);
    }

    [Fact]
    public void Who_claims_thousands_of_millions_does_not_keep_the_service_busy_with_her_next_rivals()
    {
        _world.Score(_world.Enter("GateEventContent"), int.MaxValue);
        _world.Pass(4 * Day);
        // Reads the stored rows instead of the endpoint's answer, because the plan of a rival is
        // made from its row.
        var rivals = new EventGroups(_world.Documents).RowsIn(_world.Enter("GateEventContent")).Where(it => it.IsRival).ToList();
        Assert.NotEmpty(rivals);
        // Take ends the count at 50,000, so the test finishes even if a plan had billions of
        // gains; to pass, a run needs between 1 and 40,000.
        Assert.All(rivals.Select(RivalPlan.Of), it => Assert.InRange(it.Runs[0].Gains(_world.Person(it.Runs[0].Person), it).Take(50_000).Count(), 1, 40_000));
    }

    /// <summary>
    /// With a second real player in the world her last result counts within bounds. A single point
    /// still gives one usual effort, so the best rival reaches about 120 * 2.4 = 288, and the
    /// largest possible score gives three, about 864.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(int.MaxValue, 3)]
    public void Friends_meet_rivals_whom_they_can_catch_whoever_comes_first(int score, int efforts)
    {
        _world.Score(_world.Enter("GateEventContent"), score);
        // He pauses for longer than seats are kept.
        _world.Begin("ben", "Ben");
        _world.Pass(11 * Day);
        var second = _world.Enter("GateEventContent");
        _world.Pass(4 * Day);
        Assert.InRange(_world.Rivals(second)[0].Score, efforts * 120 * 2.4 * 0.9, efforts * 120 * 2.4 * 1.1);
    }

    /// <summary>
    /// The first race has no result before it and runs at factor 1. Winning it shortens the times
    /// of the second to two thirds, losing it stretches them to four thirds.
    /// </summary>
    [Theory]
    [InlineData(true, 2 / 3.0)]
    [InlineData(false, 4 / 3.0)]
    public void Racers_stop_at_the_goal_and_come_sooner_after_her_win(bool wins, double tempo)
    {
        Race(1);
        Race(tempo);

        void Race(double factor)
        {
            var group = _world.Enter("RaceEventContent");
            _world.Score(group, wins ? 25 : 3);
            // Fourteen hours are enough for the slowest case: 600 minutes * 4 / 3 are 800 minutes,
            // or 13 hours and 20 minutes.
            Watch(group, 30 * Minute, until: _world.Now + 14 * Hour);
            var rivals = _world.Rivals(group).OrderBy(it => it.Updated).ToList();
            Assert.Equal([25, 25, 25, 25], rivals.Select(it => it.Score));
            // A racer's last change is his arrival, as he stops at 25. Dividing by the factor
            // brings both races to one scale: after a win, the first may arrive 33 to 60 minutes
            // after the group was made, which gives 50 to 90 here.
            Assert.InRange((rivals[0].Updated - group.Made) / 60.0 / factor, 50, 90);
            Assert.InRange((rivals[3].Updated - group.Made) / 60.0 / factor, 240, 600);
        }
    }

    [Fact]
    public void A_friend_who_joins_her_race_and_wins_gets_quicker_rivals_too()
    {
        // Her own row gets no points, so the quicker tempo can come from the friend's result
        // alone. His row goes straight to the rivals' code, without an endpoint.
        var group = _world.Enter("RaceEventContent");
        var friend = new EventRow { Group = group.Id, Owner = "friend", Joined = _world.Now, Updated = _world.Now };
        _world.Do(() => _world.World.Rivals.Welcome(group, friend));
        _world.Do(() => _world.World.Rivals.Note(group, friend with { Score = 25 }));
        Assert.Equal(2 / 3.0, new Results(_world.Documents).Tempo(group, "friend", goal: 25), 3);
    }

    [Fact]
    public void Friends_who_begin_later_get_the_seats_of_rivals_without_points_until_the_race_is_won()
    {
        var race = _world.Enter("RaceEventContent");
        _world.Score(race, 2);
        _world.Pass(20);
        Assert.Equal(race.Id, Follow("ben").Id);
        // Still five rows, so Ben has taken the seat of a rival and not added one.
        Assert.Equal(5, _world.Standings(race).Count);

        // Ben counts among these rivals too, but he has no points; the loop waits for two others
        // who have.
        while (_world.Rivals(race).Count(it => it.Score > 0) < 2)
            _world.Pass(Minute);
        var seen = _world.Standings(race).FindAll(it => it.Score > 0);
        Assert.Equal(race.Id, Follow("cleo").Id);
        // Everyone with points, she included, must keep the very same row when Cleo comes. Follow
        // passes no time, so nothing else can alter the rows.
        Assert.Subset(_world.Standings(race).ToHashSet(), seen.ToHashSet());
        Assert.Equal(5, _world.Standings(race).Count);

        while (_world.Rivals(race).TrueForAll(it => it.Score < 25))
            _world.Pass(Minute);
        // Once a rival has reached the goal of 25 the race is decided, and the next friend is
        // given a new group.
        Assert.NotEqual(race.Id, Follow("dora").Id);

        EventGroup Follow(string friend)
        {
            _world.Begin(friend, friend);
            return _world.Enter(race.EventId, friend);
        }
    }

    [Fact]
    public void Her_mates_bring_most_of_the_team_race_and_leave_the_chest_for_her_to_tip()
    {
        // The team has to come first: the team race is entered in its name, and its id goes into
        // the calendar's id for an event.
        _world.JoinTeam();
        var race = _world.Enter("TeamRaceEventContent");
        Watch(race, 12 * Hour);
        Assert.Equal(9, _world.Rivals(race).Count);
        // The best team brings 1.7 times the usual 80 points, her mates 0.7 times, both a little less as the race has run for two hours.
        Assert.InRange(_world.Rivals(race)[0].Score, 128, 136);
        Assert.InRange(_world.Standings(race).Single(it => it.Id == _world.HerTeam.Id).Score, 52, 56);

        var chest = _world.Enter("TeamChest");
        Watch(chest, 12 * Hour);
        // In the chest the rows belong to players and not to teams, and each of the others must be
        // a mate of hers.
        Assert.Subset(_world.HerTeam.Players.ToHashSet(), _world.Rivals(chest).Select(it => it.Id).ToHashSet());
        // Four fifths of the 150 points of the chest's middle tier.
        Assert.Equal(120, _world.Rivals(chest).Sum(it => it.Score));
    }

    [Fact]
    public void Many_teams_travel_to_a_far_place()
    {
        _world.JoinTeam();
        var group = _world.Enter(EventCalendar.IdOf(DestinationTurn.At(_world.GetUtcNow())), asTeam: true);
        Watch(group, Day);
        Assert.InRange(_world.Rivals(group).Count, 20, 60);
        // The leader is worked out apart from the rows that her game gets, and both ways must name
        // the same team.
        var leader = new Standings(_world.Documents, new(_world.Documents), _world.World.Rivals).Leader(group.EventId, _world.Now);
        Assert.Equal(_world.Rivals(group)[0].Id, leader!.Owner);
    }

    [Fact]
    public void Who_flies_late_in_the_week_finds_that_the_other_teams_have_scored_and_go_on()
    {
        _world.JoinTeam();
        _world.Pass(5 * Day);
        var group = _world.Enter(EventCalendar.IdOf(DestinationTurn.At(_world.GetUtcNow())), asTeam: true);
        // Makes sure that the entry really is late, with three days left at most, yet early enough
        // for the scores to go on.
        Assert.InRange(group.End - _world.Now, Hour, 3 * Day);
        var found = _world.Rivals(group);
        Assert.All(found.Take(15), it => Assert.True(it.Score > 0));
        Watch(group, 12 * Hour);
        Assert.True(_world.Rivals(group).Sum(it => it.Score) > found.Sum(it => it.Score));
    }

    /// <summary>
    /// The share is what her team had when she entered, divided by what it has two days later.
    /// Mates who were there all week have brought 35 to 80 percent by then, those of a team founded
    /// a quarter of an hour before at most 25.
    /// </summary>
    [Theory]
    [InlineData(false, 0.35, 0.8)]
    [InlineData(true, 0, 0.25)]
    public void Who_flies_late_in_the_week_finds_what_her_mates_have_brought_since_they_had_a_team(bool foundsIt, double least, double most)
    {
        if (!foundsIt)
            _world.JoinTeam();
        // Both cases enter at the same moment, five days after the beginning. The last quarter of
        // an hour gives a newly founded team time for its first arrival.
        _world.Pass(5 * Day - 15 * Minute);
        if (foundsIt)
            _world.Found(open: true);
        _world.Pass(15 * Minute);
        var group = _world.Enter(EventCalendar.IdOf(DestinationTurn.At(_world.GetUtcNow())), asTeam: true);
        var found = HerTeamsScore();
        _world.Pass(2 * Day);
        Assert.InRange((double)found / HerTeamsScore(), least, most);

        int HerTeamsScore() => _world.Standings(group).Single(it => it.Id == _world.HerTeam.Id).Score;
    }

    [Fact]
    public void Two_neighbours_walk_the_board_until_they_leave()
    {
        var group = _world.Enter(EventCalendar.AllCities, asTeam: false);
        var first = _world.Rivals(group);
        Assert.Equal([true, true], first.Select(it => _world.Person(it.Id).Awake(_world.Now)));
        _world.Pass(4 * Minute);
        // Rows are compared whole, so it is enough that person, score or time has changed, but it
        // must have changed for both.
        Assert.Empty(_world.Rivals(group).Intersect(first));
        _world.Pass(3 * Hour);
        var last = _world.Rivals(group);
        Assert.All(last, it => Assert.InRange(it.Score, 0, 31));
        _world.Pass(Hour);
        // Equal rows an hour later show that both have stopped by then.
        Assert.Equal(last, _world.Rivals(group));
    }

    [Fact]
    public void On_a_board_no_two_players_have_the_same_face()
    {
        for (var visit = 0; visit < 6; visit++)
        {
            var neighbours = _world.Rivals(_world.Enter(EventCalendar.AllCities, asTeam: false));
            Assert.Distinct(neighbours.Select(it => it.Id).Append(Her).Select(_world.World.Population.FaceOf));
            _world.Pass(2 * Minute);
        }
    }

    [Fact]
    public void In_a_race_no_two_players_have_the_same_face() =>
        Assert.Distinct(_world.Standings(_world.Enter("RaceEventContent")).Select(it => _world.World.Population.FaceOf(it.Id)));

    /// Nobody's score falls, nobody scores in her sleep or at the same moment as another.
    void Watch(EventGroup group, long step, long? until = null)
    {
        var before = new Dictionary<string, int>();
        // The condition is tested before each step, so the last one ends beyond the limit, by
        // default an hour after the group's end. Callers can therefore read final results right
        // after it.
        while (_world.Now <= (until ?? group.End + Hour))
        {
            _world.Pass(step);
            var rivals = _world.Rivals(group);
            Assert.Distinct(rivals.Select(it => it.Updated));
            // A rival seen for the first time is measured against 0, so seats may change hands
            // between two steps.
            Assert.All(rivals, it => Assert.True(it.Score >= before.GetValueOrDefault(it.Id) && it.Updated <= _world.Now));
            // Rows of team events carry the id of a team, which has no hours of sleep to look up,
            // and a row without points has no gain to check.
            Assert.All(rivals.Where(it => it.Score > 0 && !group.OfTeams), it => Assert.True(_world.Person(it.Id).Awake(it.Updated)));
            before = rivals.ToDictionary(it => it.Id, it => it.Score);
        }
    }
}
