namespace Tallymar;

/// Something that the player has to settle before she can buy, such as a choice.
public interface IRequirement
{
    bool Check();

    /// Draws her eye to it.
    void Bump();
}
