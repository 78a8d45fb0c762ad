namespace Vistrel;

/// A screen that has to be told something before it opens.
public interface IDependentViewController<in TInput>
{
    void Init(TInput input);
}

public interface IDependentViewController<in TInput1, in TInput2>
{
    void Init(TInput1 input1, TInput2 input2);
}
