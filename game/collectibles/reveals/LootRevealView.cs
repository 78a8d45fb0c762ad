namespace Wendlow;

/// Base of the reveals that use something up. Each opens one, and hands over to the next while the player holds more.
public abstract class LootRevealView : PrizeRevealView
{
    /// Seconds in which she sees what it is, once all of it is there.
    const float Seen = 0.5f;

    /// Not at the right: there stands the `FastForward` of a flight, on which she may still be clicking when it has ended.
    readonly MarkButton _helpButton = new(Mark.Help) { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -Gaps.L) };
    readonly Popup _tutorialScreen;

    protected LootRevealView(string helpTerm)
    {
        var done = new PushButton(Terms.Get("Reveal/HelpDone"));
        var text = new Label { Text = Terms.Get(helpTerm), Style = Fonts.Body, Wrap = true, Align = Align.Center };
        _tutorialScreen = new(Terms.Get("Reveal/HelpTitle")) { Active = false, Children = [text, done] };
        _helpButton.Clicked += ShowTutorialScreen;
        _tutorialScreen.Close.Clicked += HideTutorialScreen;
        done.Clicked += HideTutorialScreen;
        Contents.Add(ClaimText);
        Contents.Add(CountText);
        Contents.Add(new Spread { Children = [_helpButton] });
        Add(_tutorialScreen);
    }

    /// The item type that is opened: each reveal spends one, and the number shows how many are left.
    protected abstract IItemFactory Opened { get; }

    protected int Held => Wallet.Economy.AmountOf(Opened);
    protected Label ClaimText { get; } = Prompt("TapToOpen", -500);
    protected Chip CountText { get; } = new() { Tone = Hues.Night, Height = 72, Anchor = Anchor.Center, Offset = new(0, -870) };

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        ClaimText.Alpha = 0;
        ClaimText.Active = false;
        CountText.Text = Held >= 2 ? $"×{Held}" : "";
        CountText.Active = Held >= 2;
    }

    /// Another reveal may have opened them all in the meantime.
    public override Task Collect(float targetDuration, CancellationToken token) => Held < 1 ? End(0, token) : Open(token);

    public void ShowTutorialScreen() => ShowHelp(true);

    public void HideTutorialScreen() => ShowHelp(false);

    protected abstract Task Open(CancellationToken token);

    /// Give the prize right after this, without an `await` between, so that the player never has both or neither.
    protected bool SpendOne(string reason)
    {
        ClickScreenButton.Enabled = false;
        _helpButton.Active = false;
        return Wallet.Spend(Opened.Create(1), reason);
    }

    /// The clicks that hurried the opening must not take the prize away unseen. `arrival`: seconds until the last of it is in its place.
    protected async Task WaitForCollect(float arrival, CancellationToken token)
    {
        await Game.Seconds(arrival + Seen, token, Clock.Real);
        await Game.Until(() => !Pointer.Held, token);
        ClickScreenButton.Enabled = true;
        ShowCollectButton();
        await ClickScreenButton.OnClickAsync(token);
    }

    protected Task OpenNext(CancellationToken token) =>
        Held < 1 ? Task.CompletedTask : EconomyManager.Instance.AnimateCollection(Opened.Create(1), RewardView, default, token);

    /// Ends the reveal when there turns out to be nothing to show.
    protected Task Withdraw(CancellationToken token)
    {
        FadeOut();
        Uncover();
        return End(DestroyDelay, token);
    }

    public override void OnBack()
    {
        if (_tutorialScreen.Active)
            HideTutorialScreen();
        else
            base.OnBack();
    }

    void ShowHelp(bool show)
    {
        Contents.Active = !show;
        _tutorialScreen.Active = show;
    }
}
