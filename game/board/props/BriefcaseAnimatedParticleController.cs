/*
 * Shows the briefcase as three solid models and a flat panel of effects, and moves its lid with
 * three clips. `Init` reads the wallet and must be called again when the upgrade may have been
 * bought. `PlayPadlockOpen` puts the drawn padlock in place of the solid one, waits, and ends with
 * `Init`, so the wallet decides what is left standing.
 */
namespace Wendlow;

/// The team's briefcase on the lawn, under a padlock until she may join a team.
public sealed class BriefcaseAnimatedParticleController : Node3D
{
    /// Seconds.
    const float Unlocking = 1.5f, Opening = 1;

    /// <summary>
    /// Angles of the lid about its hinge; 0 is shut.
    /// </summary>
    const float Open = 105, Ajar = 40;

    readonly Model _case = new() { Mesh = new(PropBodies.Case) };
    readonly Model _lid = new() { Mesh = new(PropBodies.Lid), Position = PropBodies.Hinge };
    readonly Model _padlock = new() { Mesh = new(PropBodies.Padlock), Position = new(0, 0.27f, -0.08f), Casts = false };
    readonly PadlockView _padlockView = new() { Anchor = Anchor.Center, Active = false };
    readonly Particles _lockSparkLeft = Spark(-40), _lockSparkRight = Spark(40);
    readonly Particles _openExplosion = new(Bursts.Firework) { Anchor = Anchor.Center };
    readonly Panel3D _effects;
    readonly Clip _open, _close, _letIn;
    Routine? _sparkling;

    public BriefcaseAnimatedParticleController()
    {
        var effects = new Node2D { Size = default, Touchable = false, Children = [_padlockView, _lockSparkLeft, _lockSparkRight, _openExplosion] };
        // The panel lies where the solid padlock is, so the drawn one opens in the same spot.
        _effects = new(effects) { Position = _padlock.Position, Grows = false, Active = false };
        Hit = new(new(-0.45f, 0, -0.36f), new(0.45f, 0.4f, 0.32f));
        Children = [_case, _lid, _padlock, _effects];
        Action<float> lift = angle => _lid.Angles = new(angle, 0, 0);
        // The sparks come first; the burst at 0.5 s falls just after the lid has begun to lift at
        // 0.4 s.
        _open = new Clip("TeamChestOpen", 0.9f)
            .Call(0.05f, PlayLockSparkLeft)
            .Call(0.2f, PlayLockSparkRight)
            .Track(0.4f, 0.9f, lift, 0, Open, Ease.OutBack)
            .Call(0.5f, PlayOpenExplosion);
        _close = new Clip("TeamChestClose", 0.4f).Track(0, 0.4f, lift, Open, 0, Ease.OutBounce);
        // The lid is ajar by 0.2 s, waits there until 0.4 s and is shut at 0.7 s.
        _letIn = new Clip("LetInTile", 0.7f).Track(0, 0.2f, lift, 0, Ajar, Ease.OutBack).Track(0.4f, 0.7f, lift, Ajar, 0, Ease.OutBounce);
    }

    public UpgradeItemConfig? UpgradeItemConfig { get; init; }
    public bool IsUnlocked { get; private set; }

    public void Init()
    {
        // Without an upgrade the briefcase stays locked.
        IsUnlocked = UpgradeItemConfig != null && Wallet.Economy.AmountOf(UpgradeItemConfig) > 0;
        _padlock.Active = !IsUnlocked;
        _padlockView.Active = false;
    }

    public void PlayLockSparkLeft() => Play(_lockSparkLeft);

    public void PlayLockSparkRight() => Play(_lockSparkRight);

    public void PlayOpenExplosion() => Play(_openExplosion);

    public async Task PlayPadlockOpen()
    {
        ShowEffects();
        _padlock.Active = false;
        _padlockView.Active = true;
        _padlockView.PlayOpenAnimation();
        await Game.Seconds(Unlocking, Game.RunToken);
        // If the wallet still holds none of the upgrade, this brings the solid padlock back.
        Init();
    }

    public Task PlayChestOpen()
    {
        _lid.Play(_open);
        // A little longer than the clip's 0.9 s, so whoever awaits this finds the lid at rest.
        return Game.Seconds(Opening, Game.RunToken);
    }

    public void PlayClose() => _lid.Play(_close);

    /// A star has arrived.
    public void LetInTile() => _lid.Play(_letIn);

    protected override void Destroyed()
    {
        // The meshes were made for this briefcase alone, so they go with it.
        foreach (var model in new[] { _case, _lid, _padlock })
            model.Mesh?.Dispose();
    }

    void Play(Particles effect)
    {
        ShowEffects();
        effect.Play();
    }

    /// The effects are switched on only for a moment: while they are, the interface is drawn anew with every move of the camera.
    void ShowEffects()
    {
        // Each effect starts the time anew. In the opening clip the last one comes at 0.5 s, so
        // the panel goes off at 2 s; the first spark's timer would have ended it at 1.55 s.
        _sparkling?.Stop();
        _effects.Active = true;
        _sparkling = Run(async token =>
        {
            await Game.Seconds(Unlocking, token);
            _effects.Active = false;
        });
    }

    static Particles Spark(float aside) => new(Bursts.Firework with { Count = 14, Speed = (200, 500) }) { Anchor = Anchor.Center, Offset = new(aside, 0) };
}
