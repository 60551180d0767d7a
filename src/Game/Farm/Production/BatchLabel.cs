namespace Pallmere.Game.Farm;

/// <summary>Shows a text such as "x5" on an item that is a batch of another one.</summary>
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
