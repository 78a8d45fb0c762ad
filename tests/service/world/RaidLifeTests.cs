/*
 * Follows raids in both directions, on Her while she is away and by her on simulated players, and
 * the friends that her invitations bring. Each test starts from a fresh world in which she has
 * just begun, passes time and then reads the raids or player documents that are stored. As she
 * does nothing in between, the time passed counts as her absence.
 */
using Wendlow.Server;
using static Tests.Service.Neighbourhood;
using static Wendlow.Server.Seconds;

namespace Tests.Service;

public sealed class RaidLifeTests : IDisposable
{
    readonly Neighbourhood _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void She_is_raided_from_her_second_day_and_never_more_than_twice_in_her_absence()
    {
        // One second short of a full day there is no raid yet; the next step ends one second short
        // of the second day.
        _world.Pass(Day - 1);
        Assert.Empty(_world.All(RaidApi.Raids));
        _world.Pass(Day);
        Assert.InRange(_world.All(RaidApi.Raids).Count, 1, 2);
        _world.Pass(3 * Day);
        var raids = _world.All(RaidApi.Raids);
        // Four days and more have gone by, and still there are just two raiders.
        Assert.Equal(2, raids.DistinctBy(it => it.Text("AttackerId")).Count());
        Assert.All(raids, it => Assert.True(_world.Person(it.Text("AttackerId")!).Awake(it.Number("created"))));
        Assert.All(raids, it => Assert.Equal(Content.Cities[1].Id, it.Whole("City")));
    }

    [Fact]
    public void Raiders_have_other_faces_than_she_and_than_those_who_came_before_them()
    {
        for (var visit = 0; visit < 8; visit++)
        {
            _world.Pass(2 * Day);
            var raiders = _world.All(RaidApi.Raids).ConvertAll(it => it.Text("AttackerId")!);
            Assert.Distinct(raiders.Append(Her).Select(_world.World.Population.FaceOf));
            // No more than two raids gather while she is away, so the old ones are removed to make
            // room for those of the next visit.
            _world.Do(() => _world.All(RaidApi.Raids).ForEach(it => _world.Documents.Delete(RaidApi.Raids, it.Text("_id")!)));
        }
    }

    [Fact]
    public void Nobody_raids_a_team_mate()
    {
        _world.Do(() =>
        {
            // The list is completed before the first change, so that the walk through the
            // population does not run over players being altered. Her own document gets the same
            // team below.
            foreach (var person in _world.World.Population.Shuffled(new(1)).ToList())
                _world.World.Population.Change(person, it => it["TeamId"] = "owls");
            var her = _world.Document(Her);
            her["TeamId"] = "owls";
            _world.Documents.Put(Accounts.Players, Her, her);
        });
        // In the same time she would otherwise have been raided at least once.
        _world.Pass(2 * Day);
        Assert.Empty(_world.All(RaidApi.Raids));
    }

    [Fact]
    public void Her_raids_are_seen_cost_a_buoy_and_some_strike_back()
    {
        // The fixed seed picks the same twelve at each run, and all have two buoys, so that a lost
        // one shows as 1.
        var victims = _world.World.Population.Shuffled(new(1))
            .Where(it => it.Country == HerCountry && _world.Document(it.Id).Whole("Lifebuoys") == 2).Take(12).ToList();
        _world.Do(() => victims.ForEach(it => _world.World.Raids.Suffer(RaidApi.Store(_world.Documents, new(Her, it.Id, 0, 1, 0.5), _world.Now))));
        // Up to here the collection holds her twelve raids alone, so nobody has struck back before
        // two hours are over.
        _world.Pass(2 * Hour - 1);
        Assert.Equal(12, _world.All(RaidApi.Raids).Count);
        // Ten hours less a second after the raids, each victim has seen his and paid one buoy; two
        // days later it has been replaced.
        _world.Pass(8 * Hour);
        Assert.All(victims, it => Assert.Equal(0, RaidApi.Waiting(_world.Documents, it.Id)));
        Assert.All(victims, it => Assert.Equal(1, _world.Document(it.Id).Whole("Lifebuoys")));
        _world.Pass(2 * Day);
        Assert.All(victims, it => Assert.Equal(2, _world.Document(it.Id).Whole("Lifebuoys")));
        Assert.Contains(_world.All(RaidApi.Raids), raid => victims.Exists(it => it.Id == raid.Text("AttackerId")));
    }

    [Fact]
    public void Invitations_bring_one_friend_a_day_and_twelve_in_all()
    {
        for (var day = 1; day <= 13; day++)
        {
            // Fifteen invitations a day are more than the twelve friends allowed in all, so
            // neither limit can be met for want of invitations. The thirteenth day shows the
            // total: Math.Min(13, 12) stays at 12.
            for (var i = 0; i < 15; i++)
            {
                _world.Do(() => _world.World.Invitations.Invite(Her));
                _world.Pass(1);
            }
            _world.Pass(Day);
            Assert.Equal(Math.Min(day, 12), _world.Documents.Get(PresentApi.Collection, Her)!.Whole("Friends"));
        }
    }
}
