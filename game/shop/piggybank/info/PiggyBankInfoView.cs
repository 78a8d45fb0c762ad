/*
 * Builds a greeting and an explanation as two popups in one container. Panel makes both inactive,
 * and PiggyBankInfoViewController switches one on at a time. The explanation holds the die
 * carousel with its two arrows, and each popup has its own continue and close button.
 */
namespace Wendlow;

/// Two cards over one cover, of which one is shown at a time.
public sealed class PiggyBankInfoView : DOTweenViewPopupAnimation
{
    readonly Popup _greeting, _explanation;

    public PiggyBankInfoView()
    {
        var pig = new Image(PiggyBankAssets.Pig) { DieCut = true, Solid = false, Size = new(320) };
        _greeting = Panel("PiggyBank/Title", new Row { Justify = Align.Center, Children = [pig] }, Words("PiggyBank/Greeting"), ContinueButton1);
        _explanation = Panel("PiggyBank/InfoTitle",
            Words("PiggyBank/Info"), LuckyDiceSelectionCarousel.Between(PreviousLuckyNumberButton, NextLuckyNumberButton), ContinueButton2);
        // The popups' own covers are switched off in Panel, so this single one stays in place
        // while the panels change.
        Cover = Add(new Cover());
        ContentTransform = Add(new Node2D { Children = [_greeting, _explanation] });
        // Both properties hold one node, so what is done to either reaches both panels.
        CanvasGroup = ContentTransform;
    }

    public Button PreviousLuckyNumberButton { get; } = new MarkButton(Mark.Back);
    public Button NextLuckyNumberButton { get; } = new MarkButton(Mark.On);
    public Button ContinueButton1 { get; } = new PushButton(Terms.Get("Continue"));
    public Button ContinueButton2 { get; } = new PushButton(Terms.Get("Continue"));
    public Button CloseButton1 => _greeting.Close;
    public Button CloseButton2 => _explanation.Close;
    public LuckyDiceSelectionCarousel LuckyDiceSelectionCarousel { get; } = new();
    public Node2D PiggyBankInfoPanel1 => _greeting;
    public Node2D PiggyBankInfoPanel2 => _explanation;

    static Popup Panel(string title, params Node[] parts) =>
        new(Terms.Get(title)) { Active = false, Children = parts, Cover = { Active = false }, Ribbon = { Tone = Hues.Event } };

    static Label Words(string term) => new() { Text = Terms.Get(term), Style = Fonts.Body, Align = Align.Center, Wrap = true };
}
