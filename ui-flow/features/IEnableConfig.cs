namespace Vistrel;

/// Something that can be switched off.
public interface IEnableConfig
{
    bool IsEnabled { get; }
}
