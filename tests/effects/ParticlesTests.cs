/*
 * Checks when an effect counts as playing and where its pieces end, by stepping the game loop to
 * given times. The second test draws the effect into a picture and looks at the pixels, which show
 * where the pieces really are.
 */
namespace Tests;

public sealed class ParticlesTests : IDisposable
{
    static readonly Burst Look = new() { Count = 5, Rate = 100, Lasts = 1, Life = (1, 1), Size = (10, 10), Speed = (100, 200) };

    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void What_flies_finishes_its_way_unless_it_is_cleared()
    {
        var effect = Scene.Current.Add(new Particles(Look));
        Assert.False(effect.Playing);
        effect.Play();
        // Pieces are sent out for one second and live for one, so the last end at about 2 seconds:
        // 1.9 is before that, 2.1 after. When stopped at 0.5 they end by about 1.5, so the effect
        // still plays at 1.4.
        Wait(1.9f);
        Assert.True(effect.Playing);
        Wait(0.2f);
        Assert.False(effect.Playing);
        effect.Play();
        Wait(0.5f);
        effect.Stop();
        Wait(0.9f);
        Assert.True(effect.Playing);
        effect.Stop(clear: true);
        Assert.False(effect.Playing);
        effect.Play();
        effect.Active = false;
        Assert.False(effect.Playing);
    }

    [Fact]
    public void Pulled_pieces_end_where_the_goal_is_now()
    {
        var goal = new Node2D { Anchor = Anchor.Center, Size = new(10), Offset = new(300, 100) };
        var effect = new Particles(Look with { Rate = 0, Tumbles = true }) { Anchor = Anchor.Center, Pull = goal };
        Scene.Current.Add(new Node2D { Children = [goal, effect] });
        effect.Play();
        // Moved after the start, so only pieces that follow the goal in flight can end there.
        goal.Offset = new(-300, 100);
        Wait(0.97f);
        using var picture = Picture.Drawn(1000, 1000, canvas =>
        {
            canvas.Translate(500, 500);
            effect.DrawTo(canvas);
        });
        var places = from x in Enumerable.Range(0, 1000)
                     from y in Enumerable.Range(0, 1000)
                     where picture.AlphaAt(x, y) > 0
                     select new Vector2(x - 500, y - 500);
        Assert.All(places, place => Assert.InRange(Vector2.Distance(place, new(-300, 100)), 0, 30));
        // Assert.All also passes on an empty sequence, so this shows that something was drawn.
        Assert.NotEmpty(places);
    }

    void Wait(float seconds)
    {
        var end = _loop.Time + seconds;
        _loop.StepUntil(() => _loop.Time >= end);
    }
}
