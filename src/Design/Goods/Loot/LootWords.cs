namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Creates a table for random rewards. It must be added with <c>Add</c>.</summary>
    public static ZoneWeightTableConfig Table(string id, params (ZoneIntData Find, int Weight)[] rows) => new()
    {
        TableId = id,
        ItemsConfig = [.. rows.Select(
            row => new ZoneWeightTableItemConfig { Key = row.Find.ZoneType, Amount = row.Find.Value, Weight = row.Weight })],
    };
}
