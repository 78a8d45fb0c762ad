/*
 * Shows one resident: a room with the person in front and a speech bubble, with name and job
 * below. Init fills the card and speaks the first text; each click on the stage calls Speak again,
 * which goes round the InfoTexts by the counter _said. Init has to come before the first click,
 * since Speak reads the resident stored there.
 */
namespace Wendlow;

/// Somebody who lives in the city, at home, with what troubles him. A tap lets him say the next thing.
public sealed class LocalView : Card
{
    const float RoomHeight = 340;

    readonly Image _room = new() { Solid = false, Fit = Fit.Cover };
    readonly Image _person = new() { Solid = false, DieCut = true, Anchor = Anchor.BottomLeft, Offset = new(40, 6), Size = new(270) };
    readonly Bubble _bubble = new() { Anchor = Anchor.TopRight, Offset = new(-20, -26), Width = 590, Tip = new(-40, 90) };
    readonly Label _name = new() { Style = Fonts.Heading };
    readonly Label _job = new() { Style = Fonts.Small };
    readonly Button _stage;
    HelpCityPersonItemConfig? _local;
    int _said;

    public LocalView() : base(Gaps.XS)
    {
        Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M);
        Children =
        [
            _stage = new Button { Height = RoomHeight, Children = [new RoundedFrame { Children = [_room] }, _person, _bubble] },
            new Column { Padding = new(Gaps.S, 0), Children = [_name, _job] },
        ];
        _stage.Clicked += Speak;
    }

    public void Init(HelpCityPersonItemConfig local)
    {
        (_local, _said) = (local, -1);
        _room.Picture = Picture.ShippedAt(local.Data.AreaImageUrl);
        _person.Picture = local.Icon;
        (_name.Text, _job.Text) = (local.Name, local.Data.Occupation ?? "");
        Speak();
    }

    void Speak()
    {
        // With three texts _said runs 0, 1, 2, 0, and the -1 from Init makes the first call land
        // on 0. InfoTexts must hold at least one text, as a remainder by 0 throws.
        _said = (_said + 1) % _local!.Data.InfoTexts!.Count;
        _bubble.Label.Text = _local.Data.InfoTexts[_said];
        _bubble.Punch(0.06f, 0.25f);
    }
}
