namespace Pallmere.Design;

/// <summary>Declares the actions that the rules report to quests, so that goals can refer to them.</summary>
internal sealed class QuestActionsSheet : ISheet
{
    public void Write() => Declare(KeysNamed(name => name.StartsWith("QuestAction")), ZoneArchetype.QuestActionType, Group.QuestActions);
}
