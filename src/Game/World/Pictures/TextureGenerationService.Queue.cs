/*
 * Works through requested pictures one at a time. A request joins a task for the same zone type or
 * adds a new one; Tick refreshes the priorities, moves the most urgent task from the list to
 * CurrentTask and starts ProcessTexture without awaiting it. No other task starts while
 * CurrentTask is set, so the studio, which is loaded when first needed and kept in the state,
 * serves one task at a time.
 */
namespace Pallmere.Game.World;

// This part holds the queue of pictures. There is one studio, and at most one picture is taken in a frame.
public sealed partial class TextureGenerationService
{
    public void RegisterUpdateCaptureTaskPriorityCallback(Key zoneType, Func<int, int> callback) =>
        FindWaiting(zoneType)?.UpdateCaptureTaskPriorityCallback += callback;

    public void SetAssetGenerationPriority(Key zoneType, int priority) => FindWaiting(zoneType)?.Priority = priority;

    /// <summary>
    /// Adds its own task even if one for the same type is waiting, since the customization belongs
    /// to this request alone.
    /// </summary>
    public Task<RenderTarget?> CapturePlayerPortraitWithCustomization(ZonePlayerCustomizationState customization, Key zoneType)
    {
        var portrait = new TaskCompletionSource<RenderTarget?>();
        Enqueue(new CaptureTask(zoneType, customization)).CompleteCallback += portrait.SetResult;
        return portrait.Task;
    }

    /// <summary>
    /// The task being photographed has already left the list, so it isn't found here and its
    /// priority can't be changed any more.
    /// </summary>
    private CaptureTask? FindWaiting(Key zoneType) => State.Tasks.Find(task => task.ZoneType == zoneType);

    private CaptureTask Capture(Key zoneType) => State.CurrentTask is { } current && current.ZoneType == zoneType
        ? current
        : FindWaiting(zoneType) ?? Enqueue(new CaptureTask(zoneType));

    private CaptureTask Enqueue(CaptureTask task)
    {
        State.Tasks.Add(task);
        return task;
    }

    private void Tick(float delta)
    {
        var state = State;
        if (state.Tasks.Count == 0 || state.CurrentTask != null || !GameWorldReferenceService.IsActive)
            return;
        // If two callbacks answer 2 and 7, the task gets 7; without callbacks it keeps its
        // priority.
        foreach (var task in state.Tasks)
            task.Priority = HighestPriority(task);
        // Among equal priorities MaxBy returns the first, so the older request goes first.
        state.CurrentTask = state.Tasks.MaxBy(static task => task.Priority)!;
        state.Tasks.Remove(state.CurrentTask);
        _ = ProcessTexture(state, state.CurrentTask);
    }

    // Returns the highest priority of all icons that wait for the picture, since a hidden and a visible icon can wait for the same one.
    private static int HighestPriority(CaptureTask task) =>
        task.UpdateCaptureTaskPriorityCallback?.GetInvocationList().Max(ask => ((Func<int, int>)ask)(task.Priority)) ?? task.Priority;

    private async Task ProcessTexture(SpriteGeneratorServiceState state, CaptureTask task)
    {
        try
        {
            var photo = await TakePhoto(state, task);
            // Cleared before the callbacks run, so a callback that asks for the same type gets a
            // new task and doesn't join this finished one.
            state.CurrentTask = null;
            // If the service stopped or got a new state during the capture, the callbacks receive
            // null.
            task.CompleteCallback?.Invoke(IsActive && State == state ? photo : null);
        }
        catch (Exception exception)
        {
            state.CurrentTask = null;
            Log.Exception(exception);
        }
    }

    private async Task<RenderTarget?> TakePhoto(SpriteGeneratorServiceState state, CaptureTask task)
    {
        // Also loads a new studio when the previous one has been destroyed.
        if (!state.RenderToTextureRig.IsAlive())
            state.RenderToTextureRig = await LoadRig();
        if (state.RenderToTextureRig is { } rig)
            return await rig.CaptureAsync(task.ZoneType, task.CustomizationOverrideData);
        CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Visual, "Could not load RenderToTextureRig");
        return null;
    }

    private Task<RenderToTextureComponentBase?> LoadRig()
    {
        var rig = new TaskCompletionSource<RenderToTextureComponentBase?>();
        // The service can stop while the template loads, and then no studio is created.
        AssetService.LoadAssetReference<Template>(
            RenderToTextureRig, template => rig.TrySetResult(IsActive ? template?.Instantiate().Get<RenderToTextureComponentBase>() : null),
            onFailed: () => rig.TrySetResult(null));
        return rig.Task;
    }
}
