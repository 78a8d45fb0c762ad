/*
 * Lays the cards, the fly button and the ticket count over the map and slides them in and out.
 * `Init` fills the cards and leaves both groups out of view, so `ShowLocationsUI` has to follow
 * before the player sees them. `ShowChoice` turns a city's state into the button's text, note and
 * readiness, and touches nothing else. `PlaySubtitles` works apart from this, on a label that
 * starts invisible.
 */
namespace Wendlow;

/// What lies over the map: the cards of the cities, the button that takes the player there, and her tickets.
public sealed class WorldmapViewUI : Node2D
{
    /// <summary>
    /// The lower group is 244 + 480 = 724 high. `HiddenBy` has to stay above that sum, or the tops
    /// of the cards remain in view.
    /// </summary>
    const float Pitch = 500, CardHeight = 480, Foot = 244, HiddenBy = 900;

    readonly Ribbon _title = new(Terms.Get("WorldMap/Title")) { Anchor = Anchor.Top, Offset = new(0, -48) };
    readonly Pill _tickets = new(Icons.Ticket) { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -196) };
    readonly Label _subtitle = new()
    {
        Style = Fonts.Title.At(84).In(SKColors.White, Hues.Ink),
        Align = Align.Center,
        Wrap = true,
        Anchor = Anchor.Bottom,
        Offset = new(0, 400),
        Width = 960,
        Alpha = 0,
    };
    readonly Node2D _locations, _top;

    public WorldmapViewUI()
    {
        LocationsUIViewPool = new(new Node2D(), () => new());
        _locations = new()
        {
            Anchor = Anchor.FillBottom,
            Height = Foot + CardHeight,
            Children = [ScrollSnap, FlyButton],
        };
        _top = new() { Children = [_title, _tickets, CloseButton, HomeButton] };
        Children = [_subtitle, _top, _locations];
    }

    public Pager ScrollSnap { get; } = new() { Anchor = Anchor.FillTop, Height = CardHeight, Pitch = Pitch, Mask = false };
    public ClickableItemViewPool<WorldMapUILocationItemView> LocationsUIViewPool { get; }

    /// Does what can be done with the city whose card is in the middle.
    public PushButton FlyButton { get; } = new("", Hues.Play) { Anchor = Anchor.Bottom, Offset = new(0, 54), Size = new(Sizes.ButtonWidth, 156) };
    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-36, -50) };

    /// Back to the city in which the player is.
    public ToolButton HomeButton { get; } = new(Picture.Shipped("compass"), Hues.Paper) { Anchor = Anchor.TopRight, Offset = new(-32, -186), Size = new(100) };

    public void Init(IReadOnlyList<CityConfig> cities, int tickets)
    {
        LocationsUIViewPool.SetForEach(cities, (city, card) => card.Init(city));
        ScrollSnap.Pages = LocationsUIViewPool.GetItemViews();
        _tickets.Text = tickets.ToString();
        // Where `HideLocationsUI` ends, but without a move: the cards below, the title and tickets
        // above.
        _locations.Shift = new(0, -HiddenBy);
        _top.Shift = new(0, HiddenBy);
    }

    /// Says what the button does with a city.
    public void ShowChoice(CityConfig city, bool hasTicket)
    {
        var state = city.MapState;
        var next = WendlowUserDataManager.GetNextLockedCity()?.CityName;
        var (text, note) = state switch
        {
            CityProgressState.Current => ("WorldMap/Stay", ""),
            CityProgressState.Next => ("WorldMap/Fly", hasTicket ? "WorldMap/Ticket" : "WorldMap/HelpFirst"),
            CityProgressState.Locked => ("WorldMap/Fly", "WorldMap/LaterCity"),
            _ => ("WorldMap/Visit", ""),
        };
        // One name fills both texts: the next city to open for a locked one, the city of the
        // journey for the next one, else the city's own. `next` is null once no city is locked,
        // but only a locked one reads it.
        var named = state == CityProgressState.Locked ? next : state == CityProgressState.Next
            ? WendlowUserDataManager.GetProgressionCityConfig().CityName
            : city.CityName;
        FlyButton.Text = Terms.Format(text, named);
        FlyButton.Note = note == "" ? "" : Terms.Format(note, named);
        // The note's key doubles as a flag, so it has to be renamed here too. A next city without
        // a ticket gets `HelpFirst`: nothing is spent, and the button is off.
        FlyButton.Spends = note == "WorldMap/Ticket";
        FlyButton.Enabled = state != CityProgressState.Locked && (state != CityProgressState.Next || hasTicket);
    }

    public void ShowLocationsUI(float duration) => Slide(0, duration, Ease.OutCubic);

    public void HideLocationsUI(float duration) => Slide(HiddenBy, duration, Ease.InCubic);

    /// One line after the other.
    public void PlaySubtitles(IReadOnlyList<string> lines) => Run(async token =>
    {
        foreach (var line in lines)
        {
            await Game.Delay(400, token);
            _subtitle.Text = line;
            // Not awaited, so this fade runs within the 2300 of the delay below. The fade out is
            // awaited, so the text changes only when it is gone.
            _subtitle.FadeTo(1, 0.3f);
            await Game.Delay(2300, token);
            await _subtitle.FadeTo(0, 0.3f).Ended.WaitAsync(token);
        }
    });

    void Slide(float away, float duration, Ease ease)
    {
        _locations.ShiftTo(new(0, -away), duration, ease);
        _top.ShiftTo(new(0, away), duration, ease);
    }
}
