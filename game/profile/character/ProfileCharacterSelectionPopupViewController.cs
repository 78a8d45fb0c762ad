namespace Wendlow;

/// On her first arrival the player chooses who she is.
public sealed class ProfileCharacterSelectionPopupViewController : ManagedViewController<ProfileCharacterSelectionPopupView>
{
    const int Choices = 4;

    int _currentAvatarIndex;

    public ProfileCharacterSelectionPopupViewController() => ViewLoader = ViewLoader.Template(() => new ProfileCharacterSelectionPopupView());

    public CosmeticItemConfigs ProfileIconsCosmetics => WendlowManager.ProfileCosmeticConfig.ProfileIconsCosmetics;

    public override void InitView(ProfileCharacterSelectionPopupView view)
    {
        view.AvatarItemViewPool.SetForEach(Enumerable.Range(0, Choices), (index, cell) => cell.Init(ProfileIconsCosmetics.GetCosmetic(index)!));
        // An arrival that was cut short is repeated, and she may have chosen already.
        SelectAvatar(WendlowUserDataManager.UserProfileData.ProfileAvatarIndex);
    }

    public void SelectAvatar(int avatarIndex)
    {
        foreach (var (index, cell) in View.AvatarItemViewPool.GetItemViews().Index())
            cell.SetSelected(index == avatarIndex);
        _currentAvatarIndex = avatarIndex;
    }

    public void Save()
    {
        WendlowUserDataManager.UserProfileData.ProfileAvatarIndex = _currentAvatarIndex;
        WendlowUserDataManager.SetDirty().Forget();
        ProfileIconItemView.SaveProfile(ProfileIconItemView.GetLocalUserAvatar!, ProfileIconItemView.GetLocalUserColor);
        Close();
    }

    public override Task InternalPush(FlowStack stack, ProfileCharacterSelectionPopupView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(new FlowAction(view.SaveButton.OnClickAsync, Save));
        foreach (var (index, cell) in view.AvatarItemViewPool.GetItemViews().Index())
            actions.Add(new FlowAction(cell.Button!.OnClickAsync, () => SelectAvatar(index)));
    });
}
