/*
 * Shows particle bursts that repeat for as long as the page is open, by wrapping each look in the
 * private node Again, which owns the particles and restarts them.
 */
namespace Gallery.Samples;

/// What flies about.
static class EffectSamples
{
    public static Node2D Confetti() => Show(Bursts.Confetti);
    public static Node2D Firework() => Show(Bursts.Firework);
    public static Node2D Money() => Show(Bursts.Money);
    public static Node2D Sparkles() => Show(Bursts.Sparkles, 200);

    /// All pieces end at the counter.
    public static Node2D PulledToItsPlace()
    {
        var goal = new Image(Icons.Cash) { Anchor = Anchor.TopLeft, Size = new(100) };
        var effect = new Again(Bursts.Money) { Pull = goal };
        return new Node2D { Children = [goal, effect] };
    }

    static Node2D Show(Burst look, float radius = 0) => new Again(look) { Radius = radius };

    /// Plays again and again.
    sealed class Again : Node2D
    {
        readonly Particles _particles;

        /// <summary>
        /// The particles must exist once the constructor ends, because the init setters for Radius
        /// and Pull run right after it and write straight into them.
        /// </summary>
        public Again(Burst look) => Add(_particles = new(look));

        public float Radius { init => _particles.Radius = value; }
        public Node2D Pull { init => _particles.Pull = value; }

        protected override void Appeared()
        {
            // Every gets the repeats going, and this first call spares the viewer the wait of one
            // interval.
            _particles.Play();
            Every(1.2f, _particles.Play);
        }
    }
}
