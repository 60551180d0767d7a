namespace Modules.ZoneSimulation.Logic;

/// <summary>Checks that the board, its producers, its inventory and its gifts have in common.</summary>
internal static class MergeBoardRefusals
{
    public static ZoneSimulationException BoardIsFull() => new("Board is full");

    public static void EnsureFreeCell(this IZoneMergeTwoInfo boards, Key boardZoneType)
    {
        if (boards.IsBoardFull(boardZoneType))
            throw BoardIsFull();
    }

    /// <summary>Returns a board that belongs to a stage, because inventory and gifts are saved with that stage.</summary>
    public static ZoneMergeTwoBoardConfig GetMergeBoardOnStage(this IZoneGameDesign design, Key boardZoneType)
    {
        var config = design.MergeTwoBoardConfigs.Get(boardZoneType);
        return config.StageId.IsValid ? config : throw new ZoneSimulationException($"Invalid stage id for board type {boardZoneType}");
    }
}
