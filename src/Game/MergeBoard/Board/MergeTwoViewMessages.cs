namespace Pallmere.Game.MergeBoard;

public sealed partial class MergeTwoGameView
{
    public readonly record struct SetNudgeHelperActiveAction(bool Active) : IMessage;

    public readonly record struct SetHintFingerHelperActiveAction(bool Active) : IMessage;
}

public sealed partial class MergeTwoInventoryView
{
    public enum TabTypes
    {
        MergeItems = 0,
        ProgressionItems = 1,
        StageItems = 2,
    }

    public sealed record InventoryViewUiData(Key BoardZoneType, TabTypes TabToOpen, bool ShowMergeItemsTab = true) : IUiData;
}

public sealed partial class MergeTwoOutOfEnergyView
{
    /// <param name="ZoneType">The energy that has run out.</param>
    public readonly record struct UiData(Key ZoneType) : IUiData;
}

public readonly record struct MergeTwoChainInfoUiData(Key ItemType) : IUiData;

/// <summary>Published when all pieces of the board have been created again.</summary>
public readonly record struct MergeTwoBoardViewRefreshed : IMessage;
