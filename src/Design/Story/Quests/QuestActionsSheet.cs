namespace Pallmere.Design;

/// <summary>The facts that the rules report to quests, so that goals can name them.</summary>
internal sealed class QuestActionsSheet : ISheet
{
    public void Write() => Declare(KeysNamed(name => name.StartsWith("QuestAction")), ZoneArchetype.QuestActionType, Group.QuestActions);
}
