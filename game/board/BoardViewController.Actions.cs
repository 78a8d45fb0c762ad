namespace Wendlow;

partial class BoardViewController
{
    bool _enableCameraDrag = true;

    /// Dragging can be switched off at any moment; switched on again, it works from the next time that she may choose.
    public void SetDragEnabled(bool enabled)
    {
        _enableCameraDrag = enabled;
        if (!enabled)
            BoardCamera.Enabled = false;
    }

    /// She may look round, and ask a tile what it is for, until she has chosen something else.
    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (_enableCameraDrag)
            BoardCamera.Enabled = true;
        if (Home.CurrentController is HomeViewTabViewController)
        {
            Assets.Board.ArrivedInBoardTrigger.Trigger(token).Forget();
            actions.Add(end => BoardCamera.WaitForTileClicked(end, BoardGame), tile => _tileInfoHUDView.ShowInfoForTile(tile, _economy));
            // On a tour of a landmark the wheel, the briefcase and the pile may stand beside its panel, and would lead her away.
            if (containingController == Home)
            {
                actions.Add(end => BoardCamera.WaitForSpinWheelClicked(end), wheel => OpenSpinWheel(null, wheel));
                actions.Add(end => BoardCamera.WaitForChestClicked(end), briefcase => OpenTeamChest());
                actions.Add(end => BoardCamera.WaitForClicked<CardStack>(end), calendarPile => OpenStreak(celebrate: false));
                AddDeveloperActions(actions, token);
            }
        }
        actions.SetOnBeforeAction(() => BoardCamera.Enabled = false);
    }
}
