namespace Tallymar;

/// A shower of particles that is drawn to the item's place.
public sealed class FragmentParticleEffectCollectableEconomyItemView : FlightView
{
    public FragmentParticleEffectCollectableEconomyItemView(Particles particleSystem) => ParticleSystem = Add(particleSystem);

    public Particles ParticleSystem { get; }

    /// Is put where the item belongs, and pulls the particles there.
    public Node2D? ParticleAttractor
    {
        get => ParticleSystem.Pull;
        init => ParticleSystem.Pull = value == null ? null : Add(value);
    }

    public Clip? ShowClip { get; set; }
    public ITriggerEffect? FirstFragmentReachEndEffect { get; set; }

    /// Real seconds until the particles count as arrived.
    public float ReachEndTriggerEffectDelay { get; init; } = 0.6f;

    /// Seconds from the beginning until the view goes, however long its caller waits.
    public float DestroyDelay { get; init; } = 2;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        WriteAmount(item);
        if (ParticleAttractor == null)
            return;
        var target = VisualConfig.MoveTargetHandle ?? throw new InvalidOperationException($"{item.TypeName} has no place to fly to.");
        LayoutNow();
        ParticleAttractor.WorldPosition = target.Position;
    }

    public override Task Collect(float targetDuration, CancellationToken token)
    {
        ParticleSystem.Play();
        StartEffect?.Trigger();
        this.Play(ShowClip);
        Arrive().Forget();
        Destroy(DestroyDelay);
        return Game.Seconds(targetDuration, token);

        async Task Arrive()
        {
            await Game.Seconds(ReachEndTriggerEffectDelay, Game.RunToken, Clock.Real);
            FirstFragmentReachEndEffect?.Trigger();
        }
    }
}
