namespace Pallmere.Game.Ui;

public static class GoalTooltips
{
    /// <summary>
    /// Lets a tooltip lead to what a goal counts, until the player has found all that is missing. Goods that were there before don't count.
    /// </summary>
    public static void LeadToGoal(this TooltipSource source, Key type, int missing, IInfoService info, DateTime now)
    {
        var isStored = info.Stage.Storage.GetStorageForItem(type) != Key.None;
        source.ZoneTypeSource = type;
        source.NeededAmount = isStored ? missing + info.Player.Items.GetAmount(type, now) : 0;
    }
}
