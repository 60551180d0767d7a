/*
 * Answers whether an input is allowed, from a stored set of rules and a separate flag that blocks
 * everything. WhitelistObjects turns its data into lists of entities, zone types, UI elements and
 * merge board cells, and the queries read the current state whenever they are asked. A UI element
 * that doesn't exist yet waits as a key until UiReferenceAddedEvent reports it, which works only
 * between StartService and StopService, while the subscription lasts.
 */
namespace Pallmere.Game.Story;

public sealed class InputRestrictionServiceState : IServiceData
{
    public bool BlockAllInput { get; set; }

    public RestrictPlayerObjectInteractionData Rules { get; set; } = new();

    public List<EntityId> WhitelistedEntities { get; } = [];

    public List<Key> WhiteListedZoneTypes { get; } = [];

    public List<SceneObject> WhitelistedUiObjects { get; } = [];

    /// <summary>The elements that are allowed but don't exist yet.</summary>
    public HashSet<UiReferenceKey> ObjectsToBeWhitelisted { get; } = new(new UiReferenceKeyComparer());

    /// <summary>The allowed cells of the merge board. If the list is empty, all cells are allowed.</summary>
    public List<BoardPosition> WhitelistedMergeBoardTargetPositions { get; } = [];
}

/// <summary>Published when the player clicks something that a tutorial forbids, or presses the back key.</summary>
public readonly record struct InputRefusedEvent : IMessage;

/// <inheritdoc cref="IInputRestrictionService"/>
public sealed class InputRestrictionService : BaseService<InputRestrictionServiceState>, IInputRestrictionService
{
    /// <summary>
    /// While UI input is limited to specified elements, this tag frees an element and everything
    /// beneath it.
    /// </summary>
    public const string NotInputRestrictedTag = "NotInputRestricted";
    /// <summary>
    /// Counts only when the UI rule is Nothing, and only on the clicked object, not on its parents.
    /// </summary>
    public const string NotInputRestrictedWhenNothingTag = "NotInputRestrictedWhenNothing";

    [Install] public IUiReferenceService UiReferenceService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;

    private RestrictPlayerObjectInteractionData Rules => State.Rules;

    public void WhitelistObjects(RestrictPlayerObjectInteractionData data)
    {
        // Everything that can fail comes before the first change.
        var world = data.WorldInteraction == AllowedPlayerInput.Specified ? data.WhiteListedWorldObjects : [];
        var types = TypesOf(world);
        UiReferenceKey[] elements = data.UiInteraction == AllowedPlayerInput.Specified
            ? [.. data.WhitelistedUi, .. data.WhitelistedUiQueries.Select(static query => query.FindReference())]
            : [];
        // The positions are looked up once, so an item that moves later doesn't take its allowed
        // cell along.
        var cells = Array.ConvertAll(data.WhiteListedMergeBoardDragTargets, query => InfoService.Player.MergeTwoInfo
            .GetEntityBoardPosition(data.WhiteListedMergeBoard, new EntityId(query.FindReference().EntityFilter.Key)));

        State.Rules = data;
        Replace(State.WhitelistedEntities, world.Where(NamesEntity).Select(static entry => new EntityId(entry.EntityId.Key)));
        Replace(State.WhiteListedZoneTypes, types);
        Replace(State.WhitelistedMergeBoardTargetPositions, cells);
        State.WhitelistedUiObjects.Clear();
        // Keys still waiting from the previous rules must go too, or their elements would become
        // allowed as soon as they appear.
        State.ObjectsToBeWhitelisted.Clear();
        Array.ForEach(elements, Whitelist);
    }

    public void AllowAll() => WhitelistObjects(new RestrictPlayerObjectInteractionData());

    /// <summary>
    /// This is a flag, not a counter: one UnblockAllInput ends the block however often it was set.
    /// </summary>
    public void BlockAllInput() => State.BlockAllInput = true;

    public void UnblockAllInput() => State.BlockAllInput = false;

    public bool IsAllDraggingDisabled() => State.BlockAllInput || Rules.AllDraggingDisabled;

    public bool IsPlayerMovementDisabled() => State.BlockAllInput || Rules.MovementDisabled;

    public bool IsCameraDraggingDisabled() => State.BlockAllInput || Rules.CameraDragDisabled;

    public bool IsCameraZoomDisabled() => State.BlockAllInput || Rules.CameraZoomDisabled;

    public bool IsFogInteractionDisabled() => State.BlockAllInput || Rules.FogInteractionDisabled;

    public bool IsMultiSwipingDisabled() => State.BlockAllInput || Rules.MultiSwipingDisabled;

    /// <summary>
    /// Looks at the block and the two modes alone. Rules that set only a flag such as
    /// MovementDisabled give false.
    /// </summary>
    public bool HasActiveInputRestrictions() =>
        State.BlockAllInput || Rules.UiInteraction != AllowedPlayerInput.All || Rules.WorldInteraction != AllowedPlayerInput.All;

    public bool IsUiInteractionDisabled() => State.BlockAllInput || Rules.UiInteraction == AllowedPlayerInput.Nothing;

    /// <summary>
    /// SwipingDisabled matters only under Specified: a listed entity can then be clicked but not
    /// swiped, while under All a swipe passes.
    /// </summary>
    public bool IsWorldObjectInteractable(IInteractable worldObject, bool isSwipingInteraction) =>
        !State.BlockAllInput && Rules.WorldInteraction switch
        {
            AllowedPlayerInput.Specified => !(isSwipingInteraction && Rules.SwipingDisabled)
                && (State.WhitelistedEntities.Contains(worldObject.EntityId) || State.WhiteListedZoneTypes.Contains(worldObject.ZoneType)),
            var rule => rule == AllowedPlayerInput.All,
        };

    /// <summary>
    /// Walks from the clicked object up through its parents, so a whitelisted panel also allows the
    /// buttons inside it. A null object or a block of all input gives false. Under Nothing the
    /// first step decides, and the parents aren't looked at.
    /// </summary>
    public bool IsUiObjectInteractable(SceneObject? uiObject)
    {
        for (; uiObject != null && !State.BlockAllInput; uiObject = uiObject.Parent)
        {
            if (Rules.UiInteraction == AllowedPlayerInput.All || uiObject.Tag == NotInputRestrictedTag)
                return true;
            if (Rules.UiInteraction == AllowedPlayerInput.Nothing)
                return uiObject.Tag == NotInputRestrictedWhenNothingTag;
            if (State.WhitelistedUiObjects.Contains(uiObject))
                return true;
        }

        return false;
    }

    public void Refuse() => MessageHub.Publish(new InputRefusedEvent());

    public bool IsValidMergeboardDropTarget(BoardPosition position) =>
        State.WhitelistedMergeBoardTargetPositions is var cells && (cells.Count == 0 || cells.Contains(position));

    public IReadOnlyList<SceneObject> GetWhitelistedUiObjects() => State.WhitelistedUiObjects;

    public IReadOnlyList<EntityId> GetWhitelistedEntities() => State.WhitelistedEntities;

    public IReadOnlyList<Key> GetWhitelistedZonetypes() => State.WhiteListedZoneTypes;

    protected override void StartService() => MessageHub.Subscribe<UiReferenceAddedEvent>(OnUiObjectAdded, this);

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    private static bool NamesEntity(ZoneTypeEntityTouple entry) => entry.EntityId != EntityReference.Invalid;

    /// <summary>
    /// An entry that names an entity allows that entity alone, and its type is ignored. An entry
    /// without one allows the whole type. Two of those with type X throw, but one of them beside an
    /// entity of type X is accepted.
    /// </summary>
    private static List<Key> TypesOf(ZoneTypeEntityTouple[] entries)
    {
        var types = new List<Key>();
        foreach (var entry in entries.Where(static entry => !NamesEntity(entry)))
        {
            if (types.Contains(entry.ZoneType))
                throw new ArgumentException($"WorldObjectRestriction: Duplicate type definition detected for type {entry.ZoneType}");
            types.Add(entry.ZoneType);
        }

        return types;
    }

    /// <summary>
    /// The items are read after the list is cleared, so they must not be a lazy query over that
    /// same list.
    /// </summary>
    private static void Replace<T>(List<T> list, IEnumerable<T> items)
    {
        list.Clear();
        list.AddRange(items);
    }

    private void Whitelist(UiReferenceKey key)
    {
        if (UiReferenceService.GetUiReference(key) is { } element)
            State.WhitelistedUiObjects.Add(element);
        else
            State.ObjectsToBeWhitelisted.Add(key);
    }

    private void OnUiObjectAdded(UiReferenceAddedEvent added)
    {
        // Remove is true only for an awaited key. Whitelist then looks the element up again, and
        // if it still isn't found, the key goes back to waiting.
        if (State.ObjectsToBeWhitelisted.Remove(added.Reference))
            Whitelist(added.Reference);
    }
}
