namespace Vistrel;

/// Something that has to hold before a feature is offered: a setting, a level, a team.
public interface ICondition
{
    bool Evaluate();
}
