/*
 * Lists the players given to Init, one row each, in a popup that shows a line of text instead when
 * there are none.
 */
namespace Wendlow;

/// The others who have raided the player.
public sealed class ChangeOpponentView : DOTweenViewPopupAnimation
{
    readonly ShortList _list = new();
    readonly Label _nobody = new() { Text = Terms.Get("AttackView/Nobody"), Style = Fonts.Body.In(Hues.Quiet), Anchor = Anchor.Center };

    public ChangeOpponentView()
    {
        AttackUsers = new(_list.Rows, () => new());
        _list.Add(_nobody);
        Popup = new(Terms.Get("AttackView/Revenge")) { Children = [_list] };
    }

    public ItemViewPool<ChangeOpponentItemView> AttackUsers { get; }
    public Button CloseButton => Popup.Close;

    public void Init(IReadOnlyList<WendlowUserData> players)
    {
        Log.Info($"{players.Count}");
        AttackUsers.SetForEach(players, (player, row) => row.Init(player));
        _nobody.Active = players.Count == 0;
        // Fitted last, once the rows and the empty notice are settled.
        _list.Fit();
    }
}
