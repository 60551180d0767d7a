namespace Pallmere.Game.Social;

/// <summary>Reports about players, and the decisions on them.</summary>
public interface IAffrontService
{
    bool HasReportMessage();
}
