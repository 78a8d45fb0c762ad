/*
 * Times one step of a simulated world, in nine worlds that each have their own folder, database
 * and seed. For every seed Measure opens the world, lets the subclass prepare it, and then times
 * Step alone. The first time is also told separately, since it includes compiling.
 */
using System.Diagnostics;
using System.Globalization;
using Wendlow.Content;
using Wendlow.Server;

namespace Bench;

/// One step of the simulated players' world, each time in a new one. The player waits for the first time, when nothing is compiled yet: measure it alone.
abstract class WorldMeasurement : Measurement
{
    const int Worlds = 9;

    protected abstract void Step(LivingWorld world, DateTimeOffset now);

    /// <summary>
    /// Runs off the clock and gets the same `now` as Step, so what is set up here can be dated
    /// relative to the step.
    /// </summary>
    protected virtual void Prepare(LivingWorld world, DateTimeOffset now) { }

    public override Costs Measure()
    {
        var times = new double[Worlds];
        var bytes = 0L;
        for (var seed = 0; seed < Worlds; seed++)
        {
            var folder = Directory.CreateTempSubdirectory("bench");
            // The database must be closed before its folder is deleted below.
            using (var documents = new Documents(Path.Combine(folder.FullName, "world.db")))
            {
                var world = Open(documents, seed);
                var now = DateTimeOffset.UtcNow;
                Prepare(world, now);
                // Taking away the count before and adding the count after leaves the sum of what
                // the steps allocated on this thread, without Prepare or the opening.
                bytes -= GC.GetAllocatedBytesForCurrentThread();
                var start = Stopwatch.GetTimestamp();
                Step(world, now);
                times[seed] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                bytes += GC.GetAllocatedBytesForCurrentThread();
            }
            folder.Delete(recursive: true);
        }
        return new(times, bytes / Worlds, "first=" + times[0].ToString("0", CultureInfo.InvariantCulture));
    }

    static LivingWorld Open(Documents documents, int seed)
    {
        // The one Teams and the one Chat are handed to everything that needs them below, so that
        // all work on the same objects.
        var teams = new Teams(documents) { Seats = Teams.SeatsIn(GameContent.Shipped) };
        var chat = new Chat(documents);
        return new(documents, GameContent.Shipped, new(teams, chat, new(documents, teams, chat)), TimeProvider.System, new(seed), Console.Error.WriteLine);
    }
}
