/*
 * Reports a size taken from `ReferenceTransform`, with a separate mode for each axis.
 * `MeasureContent` notes the width on offer and the size of the reference, then lets `Side` choose
 * for each axis. `LateUpdate` measures the reference again and asks for a new layout when its size
 * has changed, as the reference need not be a child of this node.
 */
namespace Vistrel;

/// Takes its size from another node, wherever that lies: a scroll area grows with its text up to a limit.
public sealed class NestedContentSizeFitter : Node2D
{
    FitMode _horizontalFit;
    FitMode _verticalFit;
    Vector2 _contentSize;
    float _room = Canvas.Width;

    public enum FitMode
    {
        Unconstrained,
        MinSize,
        PreferredSize,
        LimitedPreferredSize,
    }

    public Node2D? ReferenceTransform { get; init; }
    public FitMode HorizontalFit { get => _horizontalFit; set => SetFit(ref _horizontalFit, value); }
    public FitMode VerticalFit { get => _verticalFit; set => SetFit(ref _verticalFit, value); }

    // For the limited size: the most that is taken over, and what is added to it.
    public float HorizontalLimit { get; init; } = 200;
    public float VerticalLimit { get; init; } = 200;
    public float HorizontalAllowance { get; init; }
    public float VerticalAllowance { get; init; }

    protected override Vector2 MeasureContent(float maxWidth)
    {
        // The width is kept so that `LateUpdate` measures under the same condition; with another
        // one, wrapped text could seem to have changed.
        var own = base.MeasureContent(_room = maxWidth);
        if (ReferenceTransform is not { } reference)
            return own;
        _contentSize = reference.Measure(maxWidth);
        return new(Side(0, _horizontalFit, own.X, reference.MinWidth), Side(1, _verticalFit, own.Y, reference.MinHeight));
    }

    protected override void LateUpdate()
    {
        // The new size is stored by the comparison itself, so the same change does not ask for a
        // layout again next frame.
        if (ReferenceTransform != null && SetPropertyUtility.SetStruct(ref _contentSize, ReferenceTransform.Measure(_room)))
            Relayout();
    }

    /// <summary>
    /// The limit applies before the allowance, so the result may exceed the limit: content of 350
    /// with limit 200 and allowance 20 gives 220, content of 120 gives 140.
    /// </summary>
    float Side(int axis, FitMode mode, float own, float least) => mode switch
    {
        FitMode.MinSize => least,
        FitMode.PreferredSize => _contentSize[axis],
        FitMode.LimitedPreferredSize when axis == 0 => HorizontalAllowance + Math.Min(_contentSize.X, HorizontalLimit),
        FitMode.LimitedPreferredSize => VerticalAllowance + Math.Min(_contentSize.Y, VerticalLimit),
        _ => own,
    };

    void SetFit(ref FitMode mode, FitMode value)
    {
        if (SetPropertyUtility.SetStruct(ref mode, value))
            Relayout();
    }
}
