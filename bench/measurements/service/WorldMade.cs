using Wendlow.Server;

namespace Bench.Measurements;

/// At the very first start: all persons with their past and their teams.
sealed class WorldMade : WorldMeasurement
{
    public override string Name => "world made";

    protected override void Step(LivingWorld world, DateTimeOffset now) => world.Advance(now);
}
