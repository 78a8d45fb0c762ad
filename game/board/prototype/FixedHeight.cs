namespace Wendlow;

/// Keeps its parent, an image, at one share of the height that the camera sees, whatever picture is shown.
public sealed class FixedHeight : Node
{
    const float Settling = 2;

    float _worldScreenHeight, _lastObjectHeight;

    public required FlatCamera MeasureCamera { get; init; }
    public float Factor { get; init; } = 1;

    /// It stops watching after a while; the image stays as it is.
    public bool SlowDisable { get; init; }

    protected override void Start()
    {
        _worldScreenHeight = 2 * MeasureCamera.OrthographicSize * Factor;
        Update();
        if (SlowDisable)
            Destroy(after: Settling);
    }

    protected override void Update()
    {
        if (Parent is not Image { Picture: { Height: > 0 } picture } image || picture.Height == _lastObjectHeight)
            return;
        _lastObjectHeight = picture.Height;
        image.Size = new(picture.Width, picture.Height);
        image.Scale = new(_worldScreenHeight * Canvas.PerWorldUnit / picture.Height);
    }
}
