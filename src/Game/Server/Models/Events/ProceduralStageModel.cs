/*
 * Gets a rift's stage from a seed. RequestStageGeneration sends the chosen slot and NPCs, and the
 * server's answer contains only the seed. Without a server, the handle invents a seed and passes
 * it with the request to Generate, which looks up the slot's theme and balancing, picks the
 * theme's settings at random and builds the action that loads the stage.
 */
using static Modules.ZoneSimulation.Logic.ProceduralStageGeneration.ZoneProceduralStageGenerator;

namespace Pallmere.Game.Server;

public sealed record GenerateProceduralStageRequest(EntityId StageId, int RiftSlotIndex, List<Key> SelectedRiftNpcs)
    : FarmChangeRequest("/pallmere/rifts/generateProceduralStage");

public readonly record struct ProceduralStageGenerationResponse(uint Seed);

/// <summary>Requests the generation of a rift's stage, from the server or from the game itself if there is no server.</summary>
public sealed class ProceduralStageModel(ServerModelContext context)
{
    /// <summary>
    /// RequestStageGeneration gives this handle a copy of the NPC list, so later changes to the
    /// caller's list don't alter the request.
    /// </summary>
    private readonly ProceduralStageGenerationHandle _handle = new(context);

    /// <summary>Generates the stage in the same way as a server.</summary>
    public static ZoneLoadProceduralStageAction Generate(
        GenerateProceduralStageRequest request, uint seed, IZonePlayerInfo player, IZoneGameDesign design, DateTime now)
    {
        var stage = design.StageConfigs.Get(request.StageId);
        // The index counts within the slots that are available to this player, so that list must
        // exist and contain it.
        var slot = player.RiftInfo.GetAvailableRiftSlots()![request.RiftSlotIndex];
        var balancing = design.RiftBalancingGenerationConfigs.Get(slot.Balancing);
        var missions = FindAvailableRiftMissionsForTheme(slot.Theme, design, Warn);
        // Counts list entries, so an NPC that is listed twice counts twice. Three selected NPCs of
        // which two match the theme give 2.
        var matchingNpcs = request.SelectedRiftNpcs.Count(npc => player.RiftInfo.IsNpcMatchingTheme(npc, slot.Theme));

        // The three picks below draw from this one generator, so their order is part of the
        // result: swapping two of them would give another stage for the same seed. GenerateStage
        // gets the seed itself and not this generator.
        var random = new ProceduralStageRandom(seed);
        var shape = PickRandomBaseShapeSettingForTheme(slot.Theme, design, random, Warn);
        var unveil = PickRandomUnveilSettingForTheme(slot.Theme, design, random, Warn);
        var objects = PickRandomStageObjectSettingForTheme(slot.Theme, design, random, Warn);
        return new ZoneLoadProceduralStageAction
        {
            RiftSlotIndex = request.RiftSlotIndex,
            SelectedRiftNpcs = request.SelectedRiftNpcs,
            StageData = GenerateStage(
                request.StageId, stage.Width, stage.Height, seed, matchingNpcs, balancing, missions, shape, unveil, objects,
                [.. design.StageChallengeItems.GetList()], design.Footprints, design.CollectableLoot, design.EnergyCost),
            StageGenerationTime = now,
        };
    }

    /// <param name="onSuccess">Called when the stage is part of the game's state.</param>
    public void RequestStageGeneration(
        int riftSlotIndex, List<Key> riftNpcs, Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        _handle.With(new(EntityIdConstants.RiftStage, riftSlotIndex, [.. riftNpcs])).RequestIfNeeded(onSuccess, onFail);

    public bool IsRequestInProgress() => _handle.IsInProgress;

    public void ResetRequestHandles() => _handle.Reset();

    private static void Warn(string text) => CoreLogger.Warning(text);

    private sealed class ProceduralStageGenerationHandle(ServerModelContext context)
        : ServerOperationHandle<GenerateProceduralStageRequest, ProceduralStageGenerationResponse>(context)
    {
        /// <summary>
        /// The cast keeps the lowest 32 bits of the tick count. The seed thus changes with every
        /// tick of 100 nanoseconds and repeats after about 429 seconds.
        /// </summary>
        protected override ProceduralStageGenerationResponse CreateDummyData() => new((uint)Context.Now.Ticks);

        /// <summary>
        /// Uses the handle's own request together with the seed, since the answer says nothing
        /// about the slot or the NPCs.
        /// </summary>
        protected override IMultiplayerAction CreateDummyResponseAction(ProceduralStageGenerationResponse answer) =>
            Generate(Request, answer.Seed, Context.InfoService.Player, Context.InfoService.GameDesign, Context.Now);
    }
}
