namespace Vistrel;

public interface IEnableConfig
{
    bool IsEnabled { get; }
}
