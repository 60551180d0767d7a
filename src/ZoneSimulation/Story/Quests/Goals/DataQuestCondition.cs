namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>A goal as the developer tools list it.</summary>
public sealed record DataQuestCondition(string Name, bool IsFulfilled)
{
    public override string ToString() => $"[{Name}: {IsFulfilled}]";
}
