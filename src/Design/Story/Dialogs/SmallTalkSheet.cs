namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key WilmaGreets = NewKey();
    public static readonly Key WilmaExplains = NewKey();
}

/// <summary>
/// Declares what characters say when the player clicks them. Each key has one text, whose name is "NpcDialogs." and the name of the key.
/// </summary>
internal sealed class SmallTalkSheet : ISheet
{
    public void Write()
    {
        foreach (var line in (Key[])[WilmaGreets, WilmaExplains])
            Declare(line, ZoneArchetype.DialogType, Group.NPCDialog).With(new ZoneDialogConfig { Messages = [] });
    }
}
