namespace Wendlow;

/// The locals of a city one below the other, what the next step costs each of them, and the way to the ticket.
public sealed class HelpCityTabView : BaseTabView
{
    const float Foot = 388;

    /// Here the locals disappear under the ticket, so that they never pass behind the balances.
    const float Top = Sizes.Balances + 40;

    static readonly Burst Investment = new() { Pictures = [Icons.Cash], Count = 8, Life = (0.6f, 0.8f), Size = (60, 80), Speed = (200, 600), Spin = (-90, 90) };
    static readonly Burst Thanks = new() { Colors = [Hues.Gold, Hues.Gold.Pale(0.5f)], Count = 7, Life = (0.6f, 0.8f), Size = (24, 34), Speed = (300, 700) };

    readonly Column _rows = new(Gaps.M) { Padding = new(Gaps.L, 150, Gaps.L, Sizes.TabBar + Foot + Gaps.M) };
    readonly Row _buttons = new(Gaps.S) { Padding = new(Gaps.M, Gaps.M, Gaps.M, 0), Anchor = Anchor.FillTop };

    public HelpCityTabView()
    {
        HelpCityItemPreviewPool = new(_rows, () => new());
        BuyHelpCityItemViewPool = new(_buttons, () => new());
        ScrollRect = new() { Content = _rows, Margins = new(0, Top, 0, 0) };
        Children =
        [
            new Table { Mask = true },
            ScrollRect,
            Ticket,
            new PaperFoot { Children = [_buttons] },
        ];
    }

    public ScrollView ScrollRect { get; }
    public TicketCard Ticket { get; } = new() { Anchor = Anchor.FillTop, Margins = new(Gaps.L, 0), Offset = new(0, -Sizes.Balances) };
    public ItemViewPool<HelpCityItemView> HelpCityItemPreviewPool { get; }
    public ClickableItemViewPool<HelpCityBuyButtonItemView> BuyHelpCityItemViewPool { get; }

    public void FlyCash(Node2D from, Node2D to) => Fly(Investment, from, to);

    public void FlyThanks(Node2D from) => Fly(Thanks, from, Ticket.Target);

    void Fly(Burst look, Node2D from, Node2D to)
    {
        var flight = from.Add(new Particles(look) { Pull = to, Anchor = Anchor.Center, Free = true, Layer = Layers.Prizes });
        flight.Play();
        flight.Run(async token =>
        {
            await Game.Until(() => !flight.Playing, token);
            flight.Destroy();
        });
    }

    /// Lies under the buttons and goes on behind the tab bar.
    sealed class PaperFoot : Node2D
    {
        public PaperFoot()
        {
            Anchor = Anchor.FillBottom;
            Height = Foot + Sizes.TabBar;
            Solid = true;
        }

        protected override void Draw(SKCanvas canvas) =>
            Surface.Sheet(Hues.Sand, Radii.Card, 0).Draw(canvas, Area with { Bottom = Area.Bottom + 2 * Radii.Card });
    }
}
