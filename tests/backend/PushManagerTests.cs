/*
 * Checks when PushManager lets notices come, how it splits their text and which keys it remembers,
 * and how DesktopNotices passes text to a command. PushManager is static, so the constructor,
 * which runs before each test, empties the stored schedule and calls Init again.
 */
namespace Tests.Backend;

public sealed class PushManagerTests : IDisposable
{
    readonly GameLoop _loop = new();
    /// <summary>
    /// Midnight two days ahead, so that times counted from it are still to come.
    /// </summary>
    readonly DateTime _day = DeviceClock.Local.Date.AddDays(2);

    public PushManagerTests()
    {
        Preferences.Device.Set(PushManager.ScheduledPushedPrefKey, "[]");
        PushManager.Init("channel", "Channel", "", "small", "large");
    }

    static LocalNotification[] Waiting => [.. ((LocalNotifications)PushManager.Center).Waiting];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Repetitions_move_out_of_the_night_and_go_with_their_key()
    {
        PushManager.SchedulePush("X", "Hello", _day.AddHours(22.5), [1, 2]);
        // The first repetition would come at 23:30 and waits until eight. The second keeps its distance of an hour.
        Assert.Equal([22.5, 32, 33], Waiting.Select(it => (it.FireTime - _day).TotalHours));

        PushManager.SchedulePush("X_report", "Another", _day);
        // Replaces the three notices of X. The first time and the repetition after one hour are
        // past; the one after 240 hours falls five days after _day. With X_report, two are
        // waiting.
        PushManager.SchedulePush("X", "Hello", _day.AddDays(-5), [1, 240]);
        Assert.Equal((2, false, true), (Waiting.Length, PushManager.IsScheduled("X_rep0"), PushManager.IsScheduled("X_rep1")));
        PushManager.CancelPush("X");
        // X_report only begins like a repetition of X, so cancelling X must spare it.
        Assert.Equal("Another", Assert.Single(Waiting).Text);
        Assert.Matches("""^\{"X_report":-?\d+}$""", Preferences.Device.Text(PushManager.ScheduledPushedPrefKey));

        PushManager.Enabled = false;
        PushManager.SchedulePush("Y", "Hello", _day);
        // Switching off also removes what was already waiting, here "Another".
        Assert.Empty(Waiting);
    }

    [Theory]
    [InlineData(" Dice ~ Full again ", "Dice", "Full again")]
    [InlineData("~Full", "", "Full")]
    [InlineData("a~b~c", null, "a~b~c")]
    public void One_tilde_parts_title_and_text(string message, string? title, string text)
    {
        PushManager.SchedulePush("X", message, _day);
        // A null title stands for the name of the app. With two tildes the message is not split at
        // all.
        Assert.Equal((title ?? App.Name, text), (Waiting[0].Title, Waiting[0].Text));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_text_of_a_notice_is_taken_for_a_command(bool mac)
    {
        var command = DesktopNotices.Command("-e", "$(reboot); `halt`", mac);
        Assert.False(command.UseShellExecute);
        // The "--" ends the options, so a text such as "-e" stays a text, and without a shell
        // nothing expands the rest.
        Assert.Equal(["--", "-e", "$(reboot); `halt`"], command.ArgumentList.TakeLast(3));
    }
}
