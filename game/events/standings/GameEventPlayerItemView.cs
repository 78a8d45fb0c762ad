/*
 * Fills a row of the standings with a player's face, flag and name, and opens her profile from the
 * face. The base's Init calls ShowEntrant, and on false it leaves before setting place and score.
 * StandingsList ties the face's button to InspectProfileAsync, which pushes the profile popup on
 * the flow stack.
 */
namespace Wendlow;

/// A player in the standings. Her face leads to her profile.
public class GameEventPlayerItemView : StandingsRow
{
    readonly ProfileIconItemView _profileIconItemView = new() { Size = new(PictureSize), Button = new() { Anchor = Anchor.Fill } };
    readonly Label _playerName = new() { Grow = 1, Style = Fonts.Label };
    readonly Label _localUserName = new() { Grow = 1, Style = Fonts.Label, Text = Terms.Get("You") };
    /// <summary>
    /// True while a push is awaited, so that a second tap on the face does not open the profile
    /// twice.
    /// </summary>
    bool _isProfilePopupOpening;

    public GameEventPlayerItemView(ItemVisualsHandle rewardVisuals) : base(rewardVisuals)
    {
        Entrant.Add(_profileIconItemView);
        Entrant.Add(_playerName);
        Entrant.Add(_localUserName);
        // The gift has a button of its own, so its click is passed on to the row's.
        GiftView.Button.Clicked += Button.Press;
    }

    public RemoteJsonItemBundle? BundleItem => Bundle;
    public Button? ProfileIconButton => _profileIconItemView.Button;

    /// Unless set, that of the popup in which the row stands.
    public ProfilePopupViewController? ProfilePopupViewController
    {
        get => field ?? FindAbove<GameEventPopupBaseView>()?.ProfilePopupViewController;
        init;
    }

    /// Never fails its caller.
    public async Task InspectProfileAsync(FlowStack? stack, CancellationToken token)
    {
        var popup = ProfilePopupViewController;
        // Names only the first thing that is missing. Player is tested before its PlayerId is
        // read, and the push below relies on all four checks.
        var obstacle = popup == null ? "ProfilePopupViewController is not assigned."
            : Player == null ? "Player data is not initialized before profile icon click."
            : stack == null ? "FlowStack is not available for profile inspection."
            : string.IsNullOrEmpty(Player.PlayerId) ? "PlayerId is empty, cannot open profile."
            : null;
        if (obstacle != null)
            Log.Warning("GameEventPlayerItemView: " + obstacle);
        if (obstacle != null || _isProfilePopupOpening || token.IsCancellationRequested)
            return;

        _isProfilePopupOpening = true;
        try
        {
            await stack!.Push(popup!, Player!.PlayerId!);
        }
        catch (Exception e)
        {
            // Cancelling is an ordinary end and is not logged.
            if (e is not OperationCanceledException)
                Log.Error("A profile could not be shown.", e);
        }
        finally
        {
            // Also reached after a failure, or the face would stay dead for this row.
            _isProfilePopupOpening = false;
        }
    }

    protected override bool ShowEntrant(GameEventPlayer entry, bool localUser)
    {
        if (entry is not WendlowEventUserData player)
        {
            Log.Error("GameEventPlayerItemView: Init: userData is null (probably not a WendlowEventUserData)");
            return false;
        }

        _profileIconItemView.Setup(player.ProfileData ?? new(), localUser, player.CountryCode ?? "");
        _profileIconItemView.FlagTransform.Active = !string.IsNullOrEmpty(player.CountryCode);
        _playerName.Text = player.Username ?? "";
        _playerName.Active = !localUser;
        _localUserName.Active = localUser;
        var name = localUser ? _localUserName : _playerName;
        // The row may have shown a golden name before, so the gold is taken off before it is
        // decided anew.
        name.ResetGold();
        // Binds as HasPass || (localUser && own pass): her own pass counts even when the entry
        // does not carry it yet.
        if (player.HasPass || localUser && WendlowUserDataManager.HasPass)
            name.MakeGolden();
        return true;
    }
}
