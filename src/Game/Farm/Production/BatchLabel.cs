namespace Pallmere.Game.Farm;

/// <summary>The "x5" on a good that is a batch of another.</summary>
internal static class BatchLabel
{
    /// <returns>The item of which the good is a batch, or else the good itself.</returns>
    public static Key Show(Label label, Key good, IInfoService info)
    {
        var amount = 1;
        label.SceneObject.ActiveSelf = info.Player.Storage.TryResolveBatchToSingleStorageItem(ref good, ref amount);
        label.Text = $"x{amount}";
        return good;
    }
}
