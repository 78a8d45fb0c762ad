/*
 * Covers the question about privacy that comes before the game starts. One test answers it, begins
 * again to see that the answer was kept, and then allows statistics in the settings. The other
 * gives OlvixConsent a provider that never succeeds and watches Done.
 */
using Wendlow;

namespace Tests.Profile;

public sealed class ConsentTests : MenuGame
{
    private protected override bool MeetsConsent => true;

    [Fact]
    public void The_start_waits_for_her_answer_and_nothing_is_counted_until_she_allows_it()
    {
        ChangeDocument(document =>
        {
            document.CurrentCityId = Wendlow.Content.GameContent.Shipped.Cities[0].Id;
            document.CurrentJourney.CompletedBoards = [new() { BoardId = document.CurrentCityId }];
        });
        Begin();
        Player.WaitFor("That's fine");
        // Whoever still clicks on what was there before agrees to nothing.
        Player.Press(Player.WaitFor("That's fine").Box.Center);
        Player.Release();
        Player.Wait(1);
        Player.Strike(Key.Escape);
        // Fifteen seconds are more than the start grants a provider, so her silence is not taken
        // for an answer either.
        Player.Wait(15);
        Assert.False(OlvixConsent.Done);
        Choose("No, thanks");
        Player.WaitFor("Roll");
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Empty(Reported());

        Open(Assets.Menu.SettingsScreen);
        Choose("Privacy");
        Player.Tap(Scene.First<ConsentView>()!.StatisticsToggle);
        Choose("Save");
        KolvaneAnalytics.Instance!.LogEvent("counted");
        Assert.NotEmpty(Reported());
        // She switched on the statistics alone; the purposes are kept apart.
        Assert.False(PrivacyChoice.Allows(Purposes.Attribution));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_provider_that_fails_or_stays_silent_does_not_hold_up_the_start(bool fails)
    {
        ExpectError("Broken Initialization failed: ");
        // A faulted task plays the failure, and a task whose source is never completed plays the
        // silence.
        OlvixConsent.Instance.Provider = new Broken(fails ? Task.FromException<bool>(new IOException("Away")) : new TaskCompletionSource<bool>().Task);
        OlvixConsent.Instance.Request(false);
        // The start waits ten seconds for a provider.
        Player.Wait(11);
        Assert.True(OlvixConsent.Done);
    }

    sealed class Broken(Task<bool> answer) : IConsentProvider
    {
        public string Name => "Broken";

        public Task<bool> Initialize() => answer;

        public Task ShowFirstLayer() => answer;

        public Task ShowSecondLayer() => answer;

        public Task<bool> ClearUserConsent() => answer;
    }
}
