namespace Wendlow;

/// A piece of another player's city, held over the board like a tray: her locals at the far edge, the raider's ball at the near one.
public sealed partial class PvpAttackAreaView : Node3D, IDisplayableView
{
    /// So high that there is calm sky behind her locals, and the board is out of sight.
    public const float Altitude = 13;

    const float Across = 4.3f, Along = 4.2f, LocalScale = 2.5f, Coming = 0.4f, Going = 0.3f;
    const float BetweenLocals = 0.05f;

    static readonly Vector3[] LocalsPositions = [new(-1.55f, 0, 0.25f), new(-0.85f, 0, 1.15f), new(0, 0, 0.35f), new(0.85f, 0, 1.15f), new(1.55f, 0, 0.25f)];

    readonly Model _ground = new() { Casts = false };
    BackgroundImageCache? _cityImageCache;
    CompletedExplosions? _firework;
    double _aimedSince;

    public PvpAttackAreaView()
    {
        Active = false;
        Position = new(0, Altitude, 0);
        _ground.Mesh = new MeshBuilder()
            .Slab(Shape.Rounded(Across, Along, 0.6f), -0.3f, -0.06f, 0.05f, Hues.Paper, Hues.Board, foot: false)
            .Slab(Shape.Rounded(Across - 0.3f, Along - 0.3f, 0.48f), -0.06f, 0, 0.02f, Hues.Go.Pale(0.35f), Hues.Go, foot: false)
            .Slab(Shape.Disc(0.55f).Moved(0, BallRest.Z), 0, 0.02f, 0.01f, Hues.Sand, Hues.Board, foot: false)
            .Build();
        _ball.Mesh = BallMesh();
        _ballParent.Add(_ball);
        var chests = LocalsPositions.Select(place => place + Vector3.UnitY * ChestHeight).ToArray();
        _throwRotationStateSwitcher = new(new Set3DLocalPositionStateSwitcher(_target, chests));
        _target.Add(Sparks(_hitSystem, _shieldSystem, _shield));
        var locals = new Node3D();
        // Made for a smaller scale than `LocalScale`: here the locals are larger than on the board.
        LocalsItemPool = new(locals, () => new(0.82f, scale: 1.5f));
        _ballSparks.Add(Sparks(_ballSpawnParticles, _ballHideParticles));
        Children = [_ground, locals, _ballParent, _target, _ballSparks];
    }

    /// The places of the locals.
    public enum Local
    {
        Zero,
        One,
        Two,
        Three,
        Four,
    }

    public ItemViewPool<ItemOnStand> LocalsItemPool { get; }

    public void Init(BackgroundImageCache cityImageCache)
    {
        _cityImageCache = cityImageCache;
        _firework = Scene.First<CompletedExplosions>(hidden: true);
    }

    public Task Show(CancellationToken token)
    {
        Active = true;
        Scale = new(0.01f);
        this.ScaleTo(1, Coming, Ease.OutBack);
        return Task.CompletedTask;
    }

    public Task Hide(CancellationToken token) => this.ScaleTo(0.01f, Going, Ease.InBack).Then(() => Active = false).Ended;

    public void Clear()
    {
        EnableCrosshairs(false);
        foreach (var stand in LocalsItemPool.GetItemViews())
            stand.Init(sprite: null);
        LocalsItemPool.Clear();
        _cityImageCache?.Clear();
        PutBallBack();
        Active = false;
    }

    /// The locals stay out of sight until `LocalAppearAnimation`.
    public void SetupLocals(IEnumerable<IEconomyItem> items) => LocalsItemPool.SetForEach(items.Take(LocalsPositions.Length).Index(), (local, stand) =>
    {
        stand.Index = local.Index;
        stand.Position = LocalsPositions[local.Index];
        stand.Scale = new(LocalScale);
        stand.ShowEmoji = false;
        stand.Init(local.Item);
        stand.Content.Scale = Vector3.Zero;
        // The crosshair hangs below her face.
        stand.LocalCrosshair.Position = new(0, -0.25f, 0);
    });

    /// A click on a local is no throw if it was meant for what was there before, such as the answer.
    public bool TakesAim => Pointer.Means(_aimedSince);

    public void EnableCrosshairs(bool show)
    {
        _aimedSince = Game.SeenTime;
        foreach (var stand in LocalsItemPool.GetItemViews())
            stand.EnableCrosshair(show);
    }

    public Task LocalAppearAnimation() => OneByOne(stand => stand.DoAppearAnim());

    public Task LocalDisappearAnimation() => OneByOne(stand => stand.DoDisappearAnim());

    public void SetLocalRaided(bool raided, int local, bool animated, bool saved)
    {
        if (saved || LocalsItemPool.GetItemViews().ElementAtOrDefault(local) is not { } stand)
            return;
        Log.Info("SETTING DIZZY");
        stand.SetDizzy(raided, animated);
    }

    /// A blocked throw pays something too, so money comes down in any case.
    public Task ShowResultPopup(bool saved, string message)
    {
        if (!saved)
            ShowResultText(message);
        return _firework?.PlayConfetti(withFanfare: true, delay: 0, withMoney: true) ?? Task.CompletedTask;
    }

    public void ShowResultText(string message) => _firework?.SetAndAnimateText(message);

    public void HideResultText() => _firework?.HideText();

    /// The ball lies before the player, wherever she sits. Figures of card turn to her by themselves, and must not turn twice.
    protected override void LateUpdate()
    {
        Angles = new(0, BoardCamera.Heading, 0);
        foreach (var stand in LocalsItemPool.GetItemViews())
            stand.Angles = -Angles;
    }

    protected override void Destroyed()
    {
        _ground.Mesh?.Dispose();
        _ball.Mesh?.Dispose();
    }

    static Panel3D Sparks(params IReadOnlyList<Node2D> parts)
    {
        foreach (var part in parts)
            part.Anchor = Anchor.Center;
        return new(new Node2D { Size = default, Children = [.. parts] });
    }

    async Task OneByOne(Action<ItemOnStand> play)
    {
        foreach (var stand in LocalsItemPool.GetItemViews().ToArray())
        {
            play(stand);
            await Game.Seconds(BetweenLocals);
        }
    }
}
