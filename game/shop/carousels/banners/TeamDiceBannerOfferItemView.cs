/*
 * Shows how many team dice wait, with a button that takes her home to collect them. Init with an
 * item clears the text, asks for the count in the background and wires the button.
 */
namespace Wendlow;

/// Stands among the offers while dice from her teammates wait, and leads to them. It sells nothing.
public sealed class TeamDiceBannerOfferItemView : ShopBundleItemView
{
    readonly Label _titleText = new() { Style = Fonts.Label, Wrap = true, Grow = 1 };

    public TeamDiceBannerOfferItemView() : base(new())
    {
        var card = Add(new BannerCard(heap: 2, new Node2D { Width = Gaps.XS }, _titleText, ClaimButton) { Tone = Hues.Gold, Icon = Icons.Dice });
        card.Title.SetText(Terms.Get("Shop/TeamGifts"));
    }

    public PushButton ClaimButton { get; } = new(Terms.Get("AdLadder/Claim")) { Size = new(320, 104), Keyless = true };
    public FlowStackHandle? FlowStackHandle { get; init; }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        _titleText.Text = "";
        InitText().Forget();
        AssignButtons();
    }

    /// <summary>
    /// Left empty so that no product or price is set this way.
    /// </summary>
    public override void Init(Economy economy, IItemFactory? factory, IEconomyItem? item) { }

    public async Task InitText()
    {
        var gifts = await WaitingTeamGifts.Ask();
        // The view may be gone after the wait, and null means no answer.
        if (Alive && gifts != null)
            _titleText.Text = Terms.Format("TotalDiceToCollect", gifts);
    }

    public void AssignButtons()
    {
        // Removed before it is added, so that a repeated Init still leaves one handler.
        ClaimButton.Clicked -= GoToGifts;
        ClaimButton.Clicked += GoToGifts;
    }

    void GoToGifts() => FlowStackHandle?.FlowStack?.GoHome(new FlowPathStep(ActionNames.CollectReceivedDice));
}
