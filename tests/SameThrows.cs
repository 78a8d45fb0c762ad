using System.Runtime.CompilerServices;

namespace Tests;

/// Each test throws the same dice every time, so that what fails once fails again.
static class SameThrows
{
    /// Another seed brings other throws and questions: `WENDLOW_SEED=7 dotnet test`.
    public static readonly uint Seed = uint.TryParse(Environment.GetEnvironmentVariable("WENDLOW_SEED"), out var seed) ? seed : 81723;

    [ModuleInitializer]
    public static void Begin() => GameLoop.FirstSeed = Seed;
}
