using System.Runtime.CompilerServices;

namespace Tests;

/// Machines that test often go by the service's time, and nobody would see the player's mixed up with it. Here the two are an hour apart.
static class ForeignZone
{
    [ModuleInitializer]
    public static void Enter()
    {
        Environment.SetEnvironmentVariable("TZ", "Europe/Berlin");
        TimeZoneInfo.ClearCachedData();
    }
}
