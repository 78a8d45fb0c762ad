namespace Vistrel;

/// Hears which views a list has, used and unused ones.
public interface IInstanceListener<TItemView>
{
    void OnInstanceAdded(TItemView view);

    void OnInstanceRemoved(TItemView view);
}
