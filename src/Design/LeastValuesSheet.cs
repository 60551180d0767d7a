namespace Pallmere.Design;

/// <summary>
/// Contains the records without which the game can't be exported. When the sheet of a feature sets such a record, it must be deleted here.
/// </summary>
internal sealed class LeastValuesSheet : ISheet
{
    public void Write()
    {
        SetDefault(new ZoneLootGlobalConfig { ResourceFactorsAmount = 1 });
    }
}
