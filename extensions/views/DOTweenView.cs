namespace Olvix;

/// A view that comes and goes by tweens. Whatever was asked last holds: shown again while it leaves, it stays.
/// The tokens are not looked at: a view that has begun to move arrives.
public abstract class DOTweenView : View
{
    readonly Newest _requests = new();
    IReadOnlyList<Tween> _tweens = [];

    /// What grows or slides; the view itself unless it has a part that stays.
    public Node2D ContentTransform { get => field ?? this; set; }

    /// Switches the view on before it comes, and off when it has gone.
    public bool DisableGameObject { get; set; } = true;

    /// Off: the player can go on while the view still comes.
    public bool WaitForShow { get; set; }

    /// Off: the view is gone at once, however long its tweens would take.
    public bool WaitForHide { get; set; } = true;

    public override Task Show(CancellationToken token) => ShowAnimation(token, WaitForShow);

    public override Task Hide(CancellationToken token) => HideAnimation(token, WaitForHide);

    public Task Hide(CancellationToken token, bool waitForAnimations) => HideAnimation(token, waitForAnimations);

    public Task ShowAnimation(CancellationToken token, bool waitForShow)
    {
        Supersede();
        if (DisableGameObject && Alive)
            Active = true;
        return Play(ShowTween(), waitForShow);
    }

    public async Task HideAnimation(CancellationToken token, bool waitForHide)
    {
        var wanted = Supersede();
        await Play(HideTween(), waitForHide);
        if (wanted() && DisableGameObject)
            Active = false;
    }

    /// Puts the view into its first pose and begins the tweens that bring it in.
    protected abstract IReadOnlyList<Tween>? ShowTween();

    protected abstract IReadOnlyList<Tween>? HideTween();

    /// From one opacity to another; nothing where there is no group.
    protected IEnumerable<Tween> FadeTweens(Node2D? group, float from, float to, float seconds, Ease ease = default, float delay = 0)
    {
        if (group == null)
            return [];
        group.Alpha = from;
        return [new Tween(this, from, to, seconds, alpha => group.Alpha = alpha, ease, delay)];
    }

    private protected Tween SlideTween(Node2D part, Vector2 from, Vector2 to, float seconds, Ease ease)
    {
        part.Shift = from;
        return new(this, 0, 1, seconds, way => part.Shift = Vector2.Lerp(from, to, way), ease);
    }

    /// Far enough to leave the window, which may be wider than the canvas.
    private protected static Vector2 WayOut => Canvas.Size / 2 - Canvas.FromScreen(Vector2.Zero);

    Func<bool> Supersede()
    {
        // First, since whoever waits for a tween goes on as soon as it stops.
        var wanted = _requests.Begin(this);
        foreach (var tween in _tweens)
            tween.Stop();
        return wanted;
    }

    Task Play(IReadOnlyList<Tween>? tweens, bool wait)
    {
        _tweens = tweens ?? [];
        return wait ? Task.WhenAll(_tweens.Select(tween => tween.Ended)) : Task.CompletedTask;
    }
}
