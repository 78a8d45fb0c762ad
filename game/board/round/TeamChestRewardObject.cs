namespace Wendlow;

/// The star that passing the start earns for the team. It hops off the piece and flies into the briefcase.
public sealed class TeamChestRewardObject : Node3D, IDisplayableView
{
    const string CameraFollow = "TeamChestRewardCameraFollow";
    const float Hop = 0.7f;

    /// This node flies to a place so far under the briefcase. The star stands that much above it, or it would dive into the lawn on its way.
    static readonly Vector3 Depth = new(0, 0.5f, 0);

    readonly ItemOnStand _star = new(0.7f, foot: false) { Position = Depth };
    readonly Particles _particleSystem = new(Bursts.Firework with { Count = 24, Speed = (200, 500) });

    public TeamChestRewardObject()
    {
        _star.Init(Picture.Shipped("star"));
        Children = [_star, new Panel3D(_particleSystem) { Position = Depth * 1.5f, Grows = false }];
    }

    /// The camera goes along with the first one on this machine, so that the player learns where they go.
    public bool ShouldFollow
    {
        get => Preferences.Device.Int(CameraFollow, missing: 1) == 1;
        set => Preferences.Device.Set(CameraFollow, value ? 1 : 0);
    }

    public Task Show(CancellationToken token)
    {
        Active = true;
        return Task.CompletedTask;
    }

    public Task Hide(CancellationToken token)
    {
        Active = false;
        return Task.CompletedTask;
    }

    public async Task MoveToBriefcase(BriefcaseAnimatedParticleController target, Node3D playerTransform, Action? onComplete)
    {
        _star.DoAppearAnim();
        if (ShouldFollow)
            Follow(this);
        await this.JumpTo(WorldPosition + new Vector3(0, Hop, 0), Hop, 1, 0.3f).Ended;
        _particleSystem.Play();
        await Game.Seconds(1, Game.RunToken);
        target.LetInTile();
        _star.Content.ScaleTo(0, 0.25f, Ease.InQuad, delay: 0.4f);
        await this.JumpTo(target.WorldPosition - Depth, Hop, 1, 1.5f, Ease.OutQuint).Ended;
        await Game.Seconds(0.5f, Game.RunToken);
        if (ShouldFollow)
        {
            Follow(playerTransform);
            ShouldFollow = false;
        }
        onComplete?.Invoke();
    }

    static void Follow(Node3D target) => BoardCamera.Instance?.FocusOn(target, releaseAfterReached: false, focusZoom: false, yOffset: 0);
}
