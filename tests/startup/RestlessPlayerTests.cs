/*
 * Taps at random up to 300 times, with pauses of up to two seconds, and stops at the first
 * unexpected error.
 */
namespace Tests.Startup;

public sealed class RestlessPlayerTests : WholeGame
{
    [Fact]
    public void Somebody_who_taps_whatever_there_is_meets_no_fault()
    {
        // A sign-in that she breaks off is logged like one that failed.
        ExpectError("login failed.");
        var taps = new List<string>();
        BeginAtHome();
        // The game and the taps draw from this one generator, and a failure names the last six
        // taps.
        var chance = Loop.Chance = new(1);
        for (var i = 0; i < 300 && Errors.Count == 0; i++)
        {
            taps.Add(Player.TapAnything(chance));
            Player.Wait(chance.Float(0, 2));
        }
        Assert.True(Errors.Count == 0, $"{string.Join("\n", Errors)}\nafter {string.Join(", ", taps.TakeLast(6))}");
    }
}
