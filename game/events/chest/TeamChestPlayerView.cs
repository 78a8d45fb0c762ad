namespace Wendlow;

/// A member of the team, with what she has put into the chest.
public sealed class TeamChestPlayerView(ItemVisualsHandle rewardVisuals) : GameEventPlayerItemView(rewardVisuals);
