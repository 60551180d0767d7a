namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>A goal in the lists of developers' tools.</summary>
public sealed record DataQuestCondition(string Name, bool IsFulfilled)
{
    public override string ToString() => $"[{Name}: {IsFulfilled}]";
}
