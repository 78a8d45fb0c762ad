/*
 * Shows how far a local has been helped and keeps that in line with her economy item. Init sets
 * everything without effects; later updates arrive through OnItemUpdated, which animates only a
 * changed amount. Config casts the factory, so the view works only with a
 * HelpCityPersonItemConfig.
 */
namespace Wendlow;

/// A local with her place, her name and how far she has been helped.
public sealed class HelpCityItemView : RefreshingEconomyItemView
{
    readonly LocalRoom _room = new();
    readonly Label _name = new() { Style = Fonts.Heading };
    readonly Label _occupation = new() { Style = Fonts.Small };
    readonly Chip _raided = new() { Text = Terms.Get("HelpCityPerson/Raided"), Tone = Hues.Alert, Height = 50 };
    readonly Steps _steps = new() { Height = 34, Width = 360 };

    public HelpCityItemView() => Children =
    [
        new Card(Gaps.XS)
        {
            Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M),
            Children =
            [
                _room,
                new Row(Gaps.S)
                {
                    Padding = new(Gaps.S, 0),
                    Children = [new Column { Grow = 1, Children = [_name, _occupation] },
                        new Column(Gaps.XS) { Align = Align.End, Children = [_raided, _steps] }],
                },
            ],
        },
    ];

    public HelpCityPersonItemConfig Config => (HelpCityPersonItemConfig)Factory!;

    /// Where help arrives.
    public Node2D Room => _room;

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        // Comes first because Config, read from here on, is the factory that the base class holds.
        base.Init(economy, itemFactory);
        _name.Text = Config.Name;
        _occupation.Text = Config.Visuals.Occupation;
        _steps.Total = Config.MaxAmount;
        _steps.Tone = Config.Visuals.Color.Deep(0.9f);
        _steps.Done = Amount;
        _raided.Active = Config.IsAttacked;
        _room.Init(Config, Amount);
    }

    protected override void OnItemUpdated(IEconomyItem item, IItemFactory itemFactory)
    {
        base.OnItemUpdated(item, itemFactory);
        // Set before the early return, since a raid or a repair changes the chip while the amount
        // stays the same.
        _raided.Active = Config.IsAttacked;
        // The steps on show serve as memory of the last amount: at 2, an update that still says 2
        // ends here, while 3 gives the punch and fills the room.
        if (_steps.Done == Amount)
            return;
        _steps.Done = Amount;
        _steps.Punch(0.08f, 0.3f);
        _room.Fill(Config, Amount);
    }
}
