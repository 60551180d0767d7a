/*
 * Manages the list of waiting cinematics and answers questions about their settings.
 * ScheduleCinematic appends an entry, TryGetNextPendingCinematic picks one without removing it,
 * and SetCinematicFinished takes it out and announces the end. An entry therefore stays next in
 * line until it is finished, removed or skipped. Entries are matched by cinematic and entity
 * together, and the settings come from the design by cinematic key.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The cinematics that are waiting to be played, each with the entity that has requested it. The same one can be waiting twice.
/// </summary>
public sealed class ZoneCinematicLogic(
    IZoneLocator locator, IZoneDuplicateKeysListWriteAccess<ZoneCinematicState, ZoneTypeEntityTouple> cinematics)
    : ZoneLogic(locator), IZoneCinematicLogic
{
    /// <summary>
    /// The invalid sync id skips the search for a sequence, so this asks whether anything at all
    /// can play on the current stage.
    /// </summary>
    public bool HasPendingCinematic() => TryGetNextPendingCinematic(out var next, EntityId.Invalid) && next.ZoneType != Key.None;

    /// <summary>
    /// Finds the first cinematic that can play on this stage. If a sequence is playing, one that belongs to it comes first.
    /// </summary>
    public bool TryGetNextPendingCinematic(out ZoneTypeEntityTouple result, EntityId cinematicSyncId)
    {
        var scheduled = cinematics.GetList();
        // List order decides among several matches. With A, B and C waiting and only C in the
        // requested sequence, C is chosen if its stage fits.
        var index = cinematicSyncId.IsValid
            ? scheduled.FindIndexReadOnly(cinematic => PlaysHere(cinematic) && GetSyncId(cinematic.Key.ZoneType) == cinematicSyncId)
            : -1;
        // Reached without a sequence and also when the sequence has nothing playable here, so the
        // sequence is a preference and not a filter.
        if (index < 0)
            index = scheduled.FindIndexReadOnly(PlaysHere);

        result = index < 0 ? default : scheduled[index].Key;
        return index >= 0;
    }

    public bool IsInGameCinematic(Key cinematicType) => Design.Cinematics.Get(cinematicType).InGameCinematic;

    public bool IsUnSkippableCinematic(Key cinematicType) => Design.Cinematics.Get(cinematicType).UnSkippable;

    public bool IsCinematicWaitingForMainHud(Key cinematicType) => Design.Cinematics.Get(cinematicType).WaitForMainHud;

    public bool ShouldShowMergeNudgeEffect(Key cinematicType) => Design.Cinematics.Get(cinematicType).ShowMergeNudgeEffect;

    public bool ShouldShowMergeHintFingerEffect(Key cinematicType) => Design.Cinematics.Get(cinematicType).ShowMergeHintFingerEffect;

    public bool IsAbortPlayerInteractionWhenStartingCinematic(Key cinematicType) =>
        !Design.Cinematics.Get(cinematicType).DontAbortInteraction;

    public EntityId GetSyncId(Key cinematicType) => Design.Cinematics.Get(cinematicType).SequentialCinematicSyncId;

    /// <summary>
    /// Looks at the type alone, so it is true whichever entity requested the cinematic and also
    /// when its stage filter keeps it from playing here.
    /// </summary>
    public bool IsCinematicScheduled(Key cinematicType) =>
        cinematics.GetList().ContainsReadOnly(cinematic => cinematic.Key.ZoneType == cinematicType);

    public List<ZoneTypeEntityTouple> GetScheduledCinematics() => cinematics.GetList().Select(cinematic => cinematic.Key);

    /// <summary>
    /// For a cinematic that concerns no entity. Removing or finishing it later takes the same
    /// invalid id.
    /// </summary>
    public void ScheduleCinematic(Key cinematic) => ScheduleCinematic(cinematic, EntityId.Invalid);

    /// <summary>
    /// Adds without looking for an equal entry, so two calls need two removals.
    /// </summary>
    public void ScheduleCinematic(Key cinematic, EntityId id)
    {
        EnsureCinematic(cinematic);
        cinematics.Add(new() { Key = new(cinematic, id) });
        Publish(new ZoneCinematicScheduledEvent(cinematic));
    }

    /// <summary>
    /// Removes one matching entry. If none is waiting, it returns without an event, but a key that
    /// isn't a cinematic throws.
    /// </summary>
    public void RemoveCinematicFromScheduled(Key cinematic, EntityId id)
    {
        EnsureCinematic(cinematic);
        if (!cinematics.Contains(new(cinematic, id)))
            return;

        cinematics.RemoveFirst(new(cinematic, id));
        Publish(new ZoneCinematicRemovedEvent(cinematic));
    }

    /// <summary>
    /// The finished event is published even if no matching entry was waiting. If one was, the
    /// removed event comes first.
    /// </summary>
    public void SetCinematicFinished(Key cinematic, EntityId id)
    {
        RemoveCinematicFromScheduled(cinematic, id);
        Publish(new ZoneCinematicFinishedEvent(new(cinematic, id)));
    }

    /// <summary>
    /// Walks through a separate list of keys, so the waiting list can shrink meanwhile. An entry
    /// that is there twice is also listed twice, and both are removed. No removed or finished
    /// events are published.
    /// </summary>
    public void SkipCinematics() => GetScheduledCinematics().ForEach(cinematics.RemoveFirst);

    /// <summary>
    /// Guards the methods that add and remove, so a key of another group can't enter the list
    /// through them.
    /// </summary>
    private static void EnsureCinematic(Key type)
    {
        if (type == Key.None || !ZoneKeyLookUp.IsInGroup(type, Group.Cinematic))
            throw Refusal($"ZoneType {type} is not in Cinematic ZoneGroup");
    }

    private bool PlaysHere(ZoneCinematicState cinematic)
    {
        var stage = Design.Cinematics.Get(cinematic.Key.ZoneType).StageFilter;
        // A cinematic without a valid stage filter plays everywhere.
        return stage.IsInvalid || stage == CurrentStage;
    }
}
