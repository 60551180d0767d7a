namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>A table to draw from; <c>Add</c> it.</summary>
    public static ZoneWeightTableConfig Table(string id, params (ZoneIntData Find, int Weight)[] rows) => new()
    {
        TableId = id,
        ItemsConfig = [.. rows.Select(
            row => new ZoneWeightTableItemConfig { Key = row.Find.ZoneType, Amount = row.Find.Value, Weight = row.Weight })],
    };
}
