/*
 * Tests the moments at which the game turns to the player: choosing a face, inviting friends,
 * rating, feedback, the last screen and creators' codes. IsAsked is switched on for all tests
 * here. What happens beyond the screens is read from Opened, the clipboard, the documents of the
 * service and the reported events. Times are compared in seconds on the backend's clock, through
 * Now.
 */
using Wendlow;
using Wendlow.Server;

namespace Tests.Profile;

public sealed class OutreachTests : MenuGame
{
    public OutreachTests() => IsAsked = true;

    static long Now => OlvixApi.AssumedBackendTime.ToUnixTimestamp();

    [Fact]
    public void A_newcomer_chooses_her_face_and_keeps_it()
    {
        ChangeDocument(_ => { });
        Begin();
        Player.WaitFor("That's me!");
        Player.Wait(1);
        Assert.False(Player.Sees("60/60"));
        var cells = Scene.First<ProfileCharacterSelectionPopupView>()!.AvatarItemViewPool.GetItemViews();
        Player.Tap(cells[2]);
        Player.Wait(1);
        Assert.Equal([false, false, true, false], cells.Select(cell => cell.SelectedStateChanger.CurrentState));
        Player.Tap("That's me!");
        Player.WaitFor("Roll");

        SaveAndBegin();
        // This time no question stands in the way of the board, and the index of the tapped cell
        // has outlived the restart.
        Player.WaitFor("Roll");
        Assert.Equal(2, WendlowUserDataManager.UserProfileData.ProfileAvatarIndex);
    }

    /// <summary>
    /// Three friends fill a crate, so 7 pay for two crates and leave 7 - 2 * 3 = 1.
    /// </summary>
    [Fact]
    public void Seven_friends_pay_twice_and_leave_one_for_the_next_crate()
    {
        BeginAtHome();
        var player = OlvixApi.PlayerID;
        WaitFor(world =>
        {
            for (var friend = 0; friend < 7; friend++)
                PresentApi.AddFriend(world.Documents, player);
            return Task.CompletedTask;
        });
        var screen = Assets.Outreach.InviteFriendsScreen;
        Stack.Push(screen).Forget();
        // The condition is evaluated again and again, so its tap is repeated until the quest
        // stands at 1.
        Loop.StepUntil(() =>
        {
            // A crate may want to be opened.
            Player.Tap(new System.Numerics.Vector2(0, -900));
            return screen.GetQuest()!.Amount == 1;
        });
        Assert.Equal(7, Owned("InvitedFriendsTracker"));
        Assert.Equal(2, Reported().Count(it => it.Name == "CurrencyGot" && it["reason"] == "Invite Friends"));
    }

    [Fact]
    public void An_invitation_can_be_copied_or_mailed_and_reaches_the_service_whatever_she_lets_it_count()
    {
        BeginAtHome();
        using var line = BeginOnBadLine(() => false, "none");
        Player.WaitFor("Roll");
        // With every purpose refused the call that shares the invitation must still go out; the
        // line records it.
        PrivacyChoice.Make(Purposes.None);
        Open(Assets.Outreach.InviteFriendsScreen);
        Choose("Invite");
        Choose("Copy");
        Choose("Write an email");
        Assert.EndsWith($"/i/{OlvixApi.PlayerID}", Clipboard.Text);
        Assert.True(Player.Sees(Terms.Get("Share/LocalLink")));
        // A single address was opened in all, so copying has opened nothing.
        Assert.StartsWith("mailto:?subject=Travel%20with%20me&body=Come%20along", Assert.Single(Opened));
        Assert.Contains("POST share-invitation", line.Calls);
        Player.Strike(Key.Escape);
        Player.WaitFor("Invite");
    }

    /// <summary>
    /// After the two answers come the boards she must have completed before the next question, the
    /// days until then, and a part of the opened address, or null if none is opened.
    /// </summary>
    [Theory]
    [InlineData("Yes, I am!", "Rate it", 1, 14, "/about/store")]
    [InlineData("Yes, I am!", "Not now", 2, 4, null)]
    [InlineData("Not really", "Write to us", 2, 14, "?subject=Wendlow%2B")]
    [InlineData("Not really", "Not now", 2, 7, null)]
    public void Each_answer_to_the_rating_says_when_she_is_asked_again(string first, string second, int boards, int days, string? opened)
    {
        BeginAtHome();
        Assert.False(RatePopupViewController.CanShowRatingPopup());
        SetRemote("RatePopupMinimumCompletedBoards", "1");
        Roll(QuietThrow);
        Choose(first);
        Choose(second);

        Assert.Equal(boards, RatePopupViewController.RequiredCompletedBoards);
        // The minute of slack covers the time that passes between her answer and this reading: for
        // 4 days, 345,540 to 345,600 seconds may be left.
        Assert.InRange(RatePopupViewController.NextTimeToSee - Now, days * 86_400 - 60, days * 86_400);
        Assert.False(RatePopupViewController.CanShowRatingPopup());
        Assert.Equal(opened == null ? 0 : 1, Opened.Count);
        // When no address is expected the list is empty and this check does not run, so the null
        // is not used.
        Assert.All(Opened, address => Assert.Contains(opened!, address));
    }

    [Fact]
    public void Feedback_is_asked_for_once_a_week_and_needs_ten_letters()
    {
        BeginAtHome();
        Player.Wait(2);
        ClaimLevels();
        EarnPoints(1000);
        var form = Assets.Outreach.FeedbackScreen;
        AutoPopupManager.Instance.ShowAutoPopups(Stack, default, AutoPopupManager.PlayRound, null).Forget();
        Player.WaitFor("Send");
        Assert.False(form.ShouldAutoShow);
        var field = Scene.First<FeedbackView>()!.Feedback;
        Assert.False(field.HasFocus);
        // These are nine characters with the space; the exclamation mark typed later makes ten.
        field.Text = "Too short";
        Choose("Send");
        Choose("OK");
        // Typing goes to the field with the focus, so the test waits until the focus has come back
        // after the message.
        Loop.StepUntil(() => field.HasFocus);
        Player.Type("!");
        Player.Tap("Send");
        Player.WaitFor("Thank you!");
        Loop.StepUntil(() => form.IsClosing);
        WaitFor(world =>
        {
            // Only the second attempt has reached the service; the one with nine characters was
            // not sent.
            Assert.Equal(1, world.Documents.Count(new(FeedbackApi.Collection)));
            return Task.CompletedTask;
        });

        // A week has 604,800 seconds, so this puts the last showing one second further back than
        // that.
        Preferences.Player.Set("FeedbackAutoShown", $"{Now - 604_801}");
        Assert.True(form.ShouldAutoShow);
    }

    [Fact]
    public void The_last_screen_stays_while_she_writes()
    {
        BeginAtHome();
        Open(Assets.Cities.EndStateScreen);
        Choose("Write to us");
        Assert.EndsWith("?subject=What%20I%20think%20of%20Wendlow&body=", Assert.Single(Opened));
        Assert.Same(Assets.Cities.EndStateScreen, Top);
    }

    [Fact]
    public void Only_a_creators_code_is_valid_and_is_credited_with_purchases()
    {
        BeginAtHome();
        var creators = WendlowManager.OlvixCreators;
        Assert.NotEmpty(Answer(() => creators.ValidateCreatorCode("MIRA"))!.Name);
        // An empty code is answered with null like an unknown one, not with an error.
        Assert.Null(Answer(() => creators.ValidateCreatorCode("")));
        Assert.Null(Answer(() => creators.ValidateCreatorCode("NOBODY")));
        Assert.True(Answer(() => creators.LogTransaction("MIRA", "dice", "Dice", 1.5f, "EUR", "1", test: true)));
        Assert.False(Answer(() => creators.LogTransaction("NOBODY", "dice", "Dice", 1.5f, "EUR", "2", test: true)));
    }
}
