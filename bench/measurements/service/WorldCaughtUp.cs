using Wendlow.Server;

namespace Bench.Measurements;

/// A player comes back after two months.
sealed class WorldCaughtUp : WorldMeasurement
{
    public override string Name => "world, 60 days caught up";

    protected override void Prepare(LivingWorld world, DateTimeOffset now)
    {
        world.Advance(now);
        // The service has been started anew meanwhile, and reads everybody from the disk.
        world.Population.Forget();
    }

    protected override void Step(LivingWorld world, DateTimeOffset now) => world.Advance(now.AddDays(60));
}
