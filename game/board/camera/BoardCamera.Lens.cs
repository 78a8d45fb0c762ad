namespace Wendlow;

/// What is sharp, and how the board steps back behind a popup.
partial class BoardCamera
{
    /// How much of the board is veiled behind a popup, without and with darkening.
    const float Veiled = 0.25f, Darkened = 0.55f;

    static readonly Vector2 FocalLengthMinMax = new(150, 300);

    Node3D? _depthOfFieldFollowTarget;
    float _depthOfFieldFollowWeight;
    Tween? _focusing, _veiling;

    /// Is told where the picture shall be sharp.
    public VolumeProfile? VolumeProfile { get; set; }

    /// Above 0 it takes the place of the focal length that goes with the zoom.
    public float FocalLengthOverride { get; set; } = -1;

    float ZoomFocalLength => Calc.Mix(FocalLengthMinMax.X, FocalLengthMinMax.Y, Far);

    /// The focus wanders over to a thing, or with none back to the point looked at.
    public void SetFieldOfViewFollowTarget(Node3D? target, float duration)
    {
        _depthOfFieldFollowTarget = target;
        Replace(ref _focusing, _depthOfFieldFollowWeight, target == null ? 0 : 1, duration, weight => _depthOfFieldFollowWeight = weight, Ease.Linear);
    }

    /// Veils the board behind a popup. A fade that still waits for its time is dropped.
    public void SetPopupVolumeProfileWeight(float targetWeight, float duration, float delay, bool showDarkening)
    {
        if (Scene.Tagged<Light>("MainLight") is not { } light)
            return;
        var dim = Math.Clamp(targetWeight, 0, 1) * (showDarkening ? Darkened : Veiled);
        Replace(ref _veiling, light.Dim, dim, duration, value => light.Dim = value, Ease.Linear, delay);
    }

    /// Out of sight the board costs nothing.
    public void SetRenderingEnabled(bool inView)
    {
        _cam.On = inView;
        if (VolumeProfile?.Bloom != null)
            VolumeProfile.Bloom = inView;
    }

    void FocusLens(float focalLength)
    {
        if (VolumeProfile?.DepthOfField is not { } lens)
            return;
        var subject = _depthOfFieldFollowTarget is { Alive: true } target ? target : this;
        lens.Active = true;
        lens.FocusDistance = Calc.Mix(Distance, Vector3.Distance(subject.WorldPosition, _cam.WorldPosition), _depthOfFieldFollowWeight);
        lens.GaussianStart = lens.FocusDistance;
        lens.GaussianEnd = lens.FocusDistance * 1.2f;
        lens.FocalLength = focalLength;
    }
}
