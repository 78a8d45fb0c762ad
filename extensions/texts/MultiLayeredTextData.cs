namespace Olvix;

/// The colours of one layer of a text; without any it keeps those that it has.
public sealed record MultiLayeredTextData(IMultiLayeredTMPTextColorData? TextColorData);

/// The colours of all layers, from the top one down.
public sealed record MultiLayeredTextsDataSet(List<MultiLayeredTextData?> List);

/// A plain colour or a gradient.
public interface IMultiLayeredTMPTextColorData;

public sealed record MultiLayeredTMPTextColorData : IMultiLayeredTMPTextColorData
{
    public SKColor Color { get; init; } = SKColors.White;
}

public sealed record MultiLayeredTMPTextColorGradientData : IMultiLayeredTMPTextColorData
{
    public VertexGradient Gradient { get; init; } = new(SKColors.White, SKColors.White);
}
