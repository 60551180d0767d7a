/*
 * Wraps text in rich-text tags for colour or size, and picks the wording for a loot amount.
 */
namespace Pallmere.Game.Ui;

public static class TextUtils
{
    public static string FormatString(string tag, string value, string stringToFormat) => $"<{tag}={value}>{stringToFormat}</{tag}>";

    public static string GetFormattedRichText(string stringToFormat, Color color) =>
        FormatString("color", "#" + Hex(color.R, color.G, color.B), stringToFormat);

    public static string GetFormattedRichText(string stringToFormat, int fontSize) => FormatString("size", $"{fontSize}", stringToFormat);

    /// <summary>
    /// Equal bounds are tested first, so 0 to 0 gives the fixed text. After that, 2 to 5 gives a
    /// range and 0 to 5 gives "up to".
    /// </summary>
    public static string GetLootText(LootRange loot) => loot switch
    {
        _ when loot.MinAmount == loot.MaxAmount => Loca.GetText("ui.lockableTreasure.fixedReward", loot.MaxAmount),
        { MinAmount: not 0 } => Loca.GetText("ui.lockableTreasure.rangeReward", loot.MinAmount, loot.MaxAmount),
        _ => Loca.GetText("ui.lockableTreasure.upToReward", loot.MaxAmount),
    };

    /// <summary>
    /// Clamping keeps the byte cast in range. The channels 1, 0.5 and 0 become 255, 128 and 0,
    /// which gives FF8000.
    /// </summary>
    internal static string Hex(params float[] channels) =>
        Convert.ToHexString(Array.ConvertAll(channels, channel => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255)));
}
