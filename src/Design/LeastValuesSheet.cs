namespace Pallmere.Design;

/// <summary>
/// The game can't be exported without these records. A feature's own sheet replaces its one with Set, and deletes it here.
/// </summary>
internal sealed class LeastValuesSheet : ISheet
{
    public void Write()
    {
        SetDefault(new ZoneLootGlobalConfig { ResourceFactorsAmount = 1 });
    }
}
