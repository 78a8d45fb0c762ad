/*
 * Plays, samples, loops and stops one clip on a node, mostly in steps of a tenth of a second. The
 * clip writes to _size and _sounds, which the tests compare with the moment it has reached.
 */
namespace Tests.Motion;

public sealed class ClipTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Node _node = Scene.Current.Add(new Node());
    readonly Clip _pop;
    int _sounds;
    /// <summary>
    /// No track gives -1, so it means that nothing has been shown yet.
    /// </summary>
    float _size = -1;

    /// <summary>
    /// The size grows from 0 to 1.2 between 0.1 and 0.5, then shrinks to 1. The later track is
    /// added first, so the clip has to go by their times. At 0.3 the first is half done, at 0.6.
    /// </summary>
    public ClipTests() => _pop = new Clip("Pop", 1)
        .Track(0.5f, 1, v => _size = v, 1.2f, 1, Ease.Linear)
        .Track(0.1f, 0.5f, v => _size = v, 0, 1.2f, Ease.Linear)
        .Call(0.5f, () => _sounds++);

    public void Dispose() => _loop.Dispose();

    void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            _loop.Step(0.1f);
    }

    [Fact]
    public void It_plays_from_its_first_picture_to_its_last()
    {
        var playing = _node.Play(_pop);
        Assert.Equal((0, true), (_size, _node.Playing(_pop)));
        Steps(3);
        Assert.Equal((0.6, 0), (Math.Round(_size, 3), _sounds));
        Steps(8);
        Assert.Equal((1, 1), (_size, _sounds));
        Assert.False(_node.Playing(_pop) || playing.Running);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.3f, 0.6f)]
    [InlineData(0.5f, 1.2f)]
    [InlineData(0.75f, 1.1f)]
    [InlineData(7, 1)]
    public void Any_moment_can_be_shown_also_while_the_game_stands_still(float time, float size)
    {
        Game.Speed = 0;
        _node.Play(_pop);
        _node.Sample(_pop, time);
        Steps(2);
        Assert.Equal(size, _size, 0.001);
        // Sampling shows the picture but makes no calls, even at a time past 0.5.
        Assert.Equal(0, _sounds);
    }

    [Fact]
    public void It_stops_where_it_is_when_the_node_is_hidden_or_plays_another()
    {
        var first = _node.Play(_pop).Ended;
        Steps(3);
        _node.Active = false;
        Steps(1);
        _node.Active = true;
        Steps(3);
        // Hiding ends the playing and completes Ended. Showing the node again does not resume it.
        Assert.Equal((0.6, true), (Math.Round(_size, 3), first.IsCompletedSuccessfully));
        _node.Play(_pop);
        _node.Play(new Clip("Other", 1));
        Assert.False(_node.Playing(_pop));
    }

    [Fact]
    public void A_missing_clip_and_a_hidden_node_play_nothing()
    {
        Assert.False(_node.Play(null).Running || _node.Playing(null));
        _node.Active = false;
        Assert.True(_node.Play(_pop).Ended.IsCompleted);
        Assert.Equal(-1, _size);
    }

    [Fact]
    public void Repeated_it_begins_anew_with_each_round()
    {
        _node.Play(_pop).Loop();
        // Thirty steps are three full rounds, so the fourth is just beginning at size 0.
        Steps(30);
        Assert.Equal(3, _sounds);
        Assert.Equal(0, _size, 0.001);
    }
}
