namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key WilmaGreets = NewKey();
    public static readonly Key WilmaExplains = NewKey();
}

/// <summary>What people say when they are clicked. Each key is one text, "NpcDialogs." and its name.</summary>
internal sealed class SmallTalkSheet : ISheet
{
    public void Write()
    {
        foreach (var line in (Key[])[WilmaGreets, WilmaExplains])
            Declare(line, ZoneArchetype.DialogType, Group.NPCDialog).With(new ZoneDialogConfig { Messages = [] });
    }
}
