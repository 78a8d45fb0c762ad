namespace Wendlow;

/// The player's name, from the moment at which she has one. It does not follow a later change. The main menu has a plain label instead.
public sealed class LocalUsernameText : Column
{
    public LocalUsernameText() => Children = [Text];

    public Label Text { get; } = new() { Style = Fonts.Heading, Align = Align.Center };

    public async Task Init(CancellationToken token = default)
    {
        while (WendlowUserDataManager.UserData?.Username == null)
            await Game.NextFrame(token);
        Text.Text = WendlowUserDataManager.UserName;
    }

    protected override void Start() => Run(Init);
}
