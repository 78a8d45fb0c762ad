namespace Wendlow;

/// The locals of a city, what the next step costs each of them, and the way to the ticket.
public sealed partial class HelpCityTabView : BaseTabView
{
    const float Foot = 388 + Sizes.TabBar, TicketLeft = 1120, TicketRight = 250, LeastTicket = 660, TallestCard = 1150, TallestInLines = 462;

    /// Here the locals disappear under the ticket, so that they never pass behind the balances.
    const float Top = Sizes.Balances + 100;

    readonly Grid _rows = new()
    {
        Gap = new(Gaps.S, Gaps.M),
        // So each local stands over her own button.
        FromRight = true,
        Even = true,
    };
    readonly Row _buttons = new(Gaps.S) { Padding = new(Gaps.M, Gaps.M, Gaps.M, 0), Anchor = Anchor.FillTop };

    readonly TicketCard _ticket = new() { Anchor = Anchor.FillTop, Offset = new(0, -Sizes.Balances) };
    readonly PaperFoot _foot;

    Tween? _filling;

    public HelpCityTabView()
    {
        var effects = new Node2D { Touchable = false, Children = [_checkmark] };
        HelpCityItemPreviewPool = new(_rows, () => new());
        BuyHelpCityItemViewPool = new(_buttons, () => new());
        PowerOrbViewPool = new(effects, () => new());
        ScrollRect = new() { Content = _rows, Upward = true };
        ProgressBarHighlightAnimation = new(_ticket, 0.025f);
        var addedTokens = new Row(Gaps.XS)
        {
            Anchor = Anchor.TopRight,
            Offset = new(-Gaps.L, -Top - 70),
            Alpha = 0,
            Touchable = false,
            Children = [_addedLocalEventTokensText, new Image(Icons.TravelPass) { DieCut = true, Solid = false, Size = new(96) }],
        };
        _showAddedLocalEventTokens = new(new SetCanvasGroupAlphaStateSwitcher(addedTokens, 0, 1));
        _nextCityCard = new() { Children = [NextCityIcon, NextCityNameText, NextCityCountryText] };
        var completion = MakeCompletionPanel();
        AllCompletedStateChanger = MakeCompletionLooks(completion);
        AllCompletedStateChanger.SetState(CompletionState.NotCompleted);
        Children =
        [
            new Table
            {
                Children = [ScrollRect, _ticket, _foot = new(FillPage) { Children = [_buttons, completion] }, addedTokens, effects, TicketTooltip],
            },
        ];
    }

    public ScrollView ScrollRect { get; }

    /// From the last local to the first, who so stands nearest to the buttons.
    public ClickableItemViewPool<HelpCityItemView> HelpCityItemPreviewPool { get; }
    public ClickableItemViewPool<HelpCityBuyButtonItemView> BuyHelpCityItemViewPool { get; }

    public Button TicketButton => _ticket;
    public ProgressSlider TicketSlider => _ticket.Slider;
    public Particles TicketSliderFillParticles => _ticket.FillParticles;
    public Node2D ProgressBarHighlightContent => _ticket.Highlight;
    public Pulse ProgressBarHighlightAnimation { get; }

    public SimpleTooltip TicketTooltip { get; } = new()
    {
        Anchor = Anchor.Top,
        Offset = new(0, -Sizes.Balances - 156),
        Width = 820,
    };

    public void ShowGoal(string title, bool isTicket)
    {
        _ticket.Title = title;
        _ticket.ShowsTicket = isTicket;
        TicketTooltip.Text = Terms.Get(isTicket ? "HelpCityPerson/TicketTooltip" : "HelpCityPerson/LastCityTooltip");
    }

    /// The list grows upward, so it opens at its foot.
    public void ShowFirstLocal()
    {
        LayoutNow();
        ScrollRect.Position = Vector2.Zero;
    }

    /// Clears away what was under way when the player left.
    public void Activate()
    {
        _showAddedLocalEventTokens.SetState(false);
        foreach (var orb in PowerOrbViewPool.GetItemViews())
            orb.StopMoves();
        PowerOrbViewPool.Clear();
    }

    public void SetupTicketSlider(Economy economy)
    {
        var locals = HelpCityItemPreviewPool.GetItemViews().Select(row => row.Config).ToList();
        _filling?.Stop();
        _ticket.SetProgress(locals.Sum(economy.AmountOf), locals.Sum(local => local.MaxAmount));
    }

    public async Task UpdateTicketSlider(int completeAmt)
    {
        _filling?.Stop();
        _ticket.Count(completeAmt);
        TicketSliderFillParticles.Active = true;
        TicketSliderFillParticles.Play();
        var filling = _filling = new(this, TicketSlider.Value, completeAmt, 0.6f, value => TicketSlider.Value = value, Ease.InOutBack);
        await filling.Ended;
        if (_filling == filling)
            TicketSliderFillParticles.Active = false;
    }

    /// In a wide window the ticket stands beside the balances. Otherwise it is as wide as the locals that disappear under it.
    protected override void FitWindow()
    {
        var wide = Canvas.Wide;
        ScrollRect.Margins = new(0, wide ? Sizes.Balances : Top, 0, 0);
        _ticket.Margins = wide ? new(Math.Min(TicketLeft, Canvas.Page.X - TicketRight - LeastTicket), 0, TicketRight, 0) : new(Gaps.L, 0);
        _ticket.Offset = new(0, wide ? -Gaps.XS : -Sizes.Balances);
        FillPage();
    }

    /// In a broad window the locals stand in one line, each over her own button, in another wide one in three. They are as high as there is room.
    void FillPage()
    {
        _rows.Least = Canvas.Broad ? HelpCityItemView.LeastWidth : LocalRoom.Broad;
        if (!Canvas.Wide)
        {
            _rows.Padding = new(Gaps.L, 70, Gaps.L, Foot + Gaps.M);
            _rows.Cell = new(float.NaN);
            return;
        }
        var below = _foot.Area.Height + Gaps.M;
        var room = Canvas.Page.Y - Sizes.Balances - Gaps.XS - below;
        var lines = Canvas.Broad ? 1 : 3;
        var height = Math.Min((room + Gaps.M) / lines - Gaps.M, Canvas.Broad ? TallestCard : TallestInLines);
        _rows.Padding = new(Gaps.M, Gaps.XS + Math.Max(0, room + Gaps.M - lines * (height + Gaps.M)) / 2, Gaps.M, below);
        _rows.Cell = new(float.NaN, height);
    }

    /// Lies under the buttons and goes on behind the tab bar.
    sealed class PaperFoot : Node2D
    {
        readonly Action _resized;

        public PaperFoot(Action resized)
        {
            _resized = resized;
            Anchor = Anchor.FillBottom;
            Solid = true;
        }

        /// In a wide window it is only as high as what stands on it.
        protected override void FitWindow() => Height = Canvas.Wide ? float.NaN : Foot;

        protected override void Resized() => _resized();

        protected override Vector2 MeasureContent(float maxWidth) => base.MeasureContent(maxWidth) + new Vector2(0, Sizes.TabBar + Gaps.M);

        protected override void Draw(SKCanvas canvas) =>
            Surface.Sheet(Hues.Sand, Radii.Card, 0).Draw(canvas, Area with { Bottom = Area.Bottom + 2 * Radii.Card });
    }
}
