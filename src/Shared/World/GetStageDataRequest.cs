namespace Pallmere.Shared.World;

/// <summary>
/// Asks the server for stage data that have changed, by sending the ids of stages with the hashes of their known contents.
/// </summary>
public sealed class GetStageDataRequest
{
    public Dictionary<string, string> StageDataHashes = [];
}
