namespace Wendlow;

/// What is sharp, and how the board steps back behind a popup.
partial class BoardCamera
{
    /// How much of the board is veiled behind a popup, and how much more by the overlay once the sun has gone.
    const float Veil = 0.25f, Overlay = 0.05f;

    static readonly Vector2 FocalLengthMinMax = new(150, 300);

    Node3D? _depthOfFieldFollowTarget;
    float _depthOfFieldFollowWeight;
    float _popupVolumeWeight;
    bool _darkened;
    Light? _light;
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

    /// Veils the board behind a popup; with darkening the sun goes too. A fade that still waits for its time is dropped.
    public void SetPopupVolumeProfileWeight(float targetWeight, float duration, float delay, bool showDarkening)
    {
        _light = Scene.Tagged<Light>("MainLight");
        if (_light is not { } light)
            return;
        Replace(ref _veiling, _popupVolumeWeight, targetWeight, duration, Weigh, Ease.Linear, delay).Then(() =>
        {
            if (showDarkening)
                _darkened = targetWeight > 0;
        });

        void Weigh(float weight)
        {
            _popupVolumeWeight = weight;
            if (showDarkening)
                light.Strength = CityScenery.Sunlight * (1 - Math.Clamp(weight, 0, 1));
        }
    }

    public void SetRenderingEnabled(bool inView)
    {
        _cam.On = inView;
        if (VolumeProfile?.Bloom != null)
            VolumeProfile.Bloom = inView;
    }

    void ShowPopupVolume() => _light?.Dim = Math.Clamp(_popupVolumeWeight, 0, 1) * Veil + (_darkened ? Overlay : 0);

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
