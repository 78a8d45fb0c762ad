/*
 * Draws one local as a small card whose lower part is either a price to click or a happy line.
 * Init fills the card and sets each changing part anew, so it can run again when her state or her
 * price has changed. A click on the price hands this view to the registered callbacks, and the
 * listener reads Config to learn whom it concerns.
 */
namespace Wendlow;

/// A local among those who can be helped: what the next step costs, and whether the player can pay it.
public sealed class HelpCityBuyButtonItemView : Node2D, IClickableItemView
{
    readonly Avatar _face = new() { Size = new(124) };
    readonly Label _name = new() { Style = Fonts.Small.In(Hues.Ink), Align = Align.Center };
    readonly Steps _steps = new() { Height = 20 };
    readonly PriceButton _price = new() { Height = 84 };
    readonly Label _happy = new() { Text = Terms.Get("HelpCityPerson/Happy"), Style = Fonts.Label.In(Hues.Go.Deep()), Height = 84, Align = Align.Center };
    readonly DoneMark _done = new() { Anchor = Anchor.At(0.8f, 0.2f), Pivot = new(0.5f), Size = new(44), Free = true };

    Action<IClickableItemView>? _onClickAction;

    public HelpCityBuyButtonItemView()
    {
        Grow = 1;
        _face.Add(_done);
        // The field is read at the click, so callbacks registered after construction are heard
        // too.
        _price.Clicked += () => Guard.CallAll(_onClickAction, this);
        Children =
        [
            new Card(Gaps.XS)
            {
                Radius = Radii.Cell,
                Padding = new(Gaps.XS + 4, Gaps.S, Gaps.XS + 4, Gaps.M),
                Children = [new Row { Justify = Align.Center, Children = [_face] }, _name, _steps, _price, _happy],
            },
        ];
    }

    /// <summary>
    /// Null until Init has run, whatever its type says.
    /// </summary>
    public HelpCityPersonItemConfig Config { get; private set; } = null!;

    /// `price` is what the next step costs, or the repair after a raid; null when there is nothing left to do.
    public void Init(HelpCityPersonItemConfig local, int steps, IEconomyItem? price, bool affordable)
    {
        Config = local;
        _face.Face = local.Visuals.PersonImage;
        _face.Ring = local.Visuals.Color.Deep(0.9f);
        _face.Tone = local.Visuals.Color;
        _name.Text = local.Name;
        _steps.Total = local.MaxAmount;
        _steps.Done = steps;
        _steps.Tone = local.Visuals.Color.Deep(0.9f);
        // Only the price decides here, not the steps: a raided local at 5 of 5 who comes with a
        // repair price shows the button and no mark.
        _done.Active = price == null;
        _happy.Active = price == null;
        _price.Active = price != null;
        // Being unable to pay outranks the raid in the colour but not in the icon, so an
        // unaffordable repair keeps its own icon in the off tone.
        if (price != null)
            _price.Show(local.IsAttacked ? Icons.Repair : Icons.Cash, price.Amount.GetPrettyNumber(formatThousands: true), !affordable
                ? Hues.Off
                : local.IsAttacked ? Hues.Alert : Hues.Go);
    }

    /// <summary>
    /// Callbacks add up, while UnregisterCallback drops them all at once.
    /// </summary>
    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public void UnregisterCallback() => _onClickAction = null;

    /// Not enough cash.
    public void Refuse() => _price.ShakeAngle(6, 0.4f);

    sealed class DoneMark : Node2D
    {
        protected override void Draw(SKCanvas canvas) => canvas.Check(Area.MidX, Area.MidY, Area.Width);
    }
}
