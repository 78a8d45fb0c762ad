namespace Wendlow;

/// One statistic: picture, name, value, and how far she has come.
public sealed class ProfileStatItemView : Hollow
{
    readonly Image _icon = new() { DieCut = true, Solid = false, Size = new(96) };
    readonly Label _text = new() { Style = Fonts.Small };
    readonly Label _progressText = new() { Style = Fonts.Heading.At(44) };
    readonly Bar _progressImage = new() { Height = 22 };

    public ProfileStatItemView()
    {
        Height = 156;
        Justify = Align.Center;
        Children = [new Row(Gaps.S) { Children = [_icon, new Column { Grow = 1, Children = [_text, _progressText, _progressImage] }] }];
    }

    public async Task Init(WendlowProfileUserData? userdata, ProfileStatsData statsData)
    {
        var stats = statsData.Data;
        _text.Text = stats.GetText(userdata);
        // If her pages cannot be read, the numbers of the player before must not stay.
        _progressText.Text = "";
        _progressImage.Value = 0;
        // A bar that is always full says nothing.
        _progressImage.Active = stats is CountingStats;
        _progressText.Text = stats.GetAmount(userdata);
        _progressImage.Value = stats.GetProgress(userdata);
        _icon.Picture = await statsData.GetSprite();
    }
}
