using System.Collections;

namespace Pallmere.Engine.Scenes;

/// <summary>
/// A behaviour of a scene object. The constructor runs before the component has an object; what needs one goes into
/// <see cref="OnCreated"/>. Frame callbacks come with <see cref="IUpdate"/> and its kin.
/// </summary>
public abstract class Component : EngineObject
{
    private bool _enabled = true;
    private bool _isCreated;
    private List<IDisposable>? _owned;

    /// <summary>The object that the component sits on; null only inside the constructor.</summary>
    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            Refresh();
        }
    }

    /// <summary>Whether the component is enabled, on an active object, and has been told so.</summary>
    public bool IsRunning { get; private set; }

    internal bool IsStarted { get; private set; }

    /// <summary>Called once, when the object is active for the first time.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>
    /// Called once, at the start of the frame of the first update. Code that creates the component can set its fields before this.
    /// </summary>
    protected virtual void OnStarted() { }

    protected virtual void OnDisabled() { }

    /// <summary>Called once, and only if <see cref="OnCreated"/> has run.</summary>
    protected virtual void OnDestroyed() { }

    public T? Get<T>() where T : class => SceneObject.Get<T>();

    /// <summary>Disposes the resource together with this component.</summary>
    public T Own<T>(T resource) where T : IDisposable
    {
        (_owned ??= []).Add(resource);
        return resource;
    }

    /// <summary>
    /// Runs the routine's first step at once and then one in every frame, until it ends, is stopped, or the object is deactivated. It may
    /// yield null (next frame), a <see cref="Wait"/>, another routine or the handle of a started one.
    /// </summary>
    public Routine StartRoutine(IEnumerator routine) => RoutineRunner.Start(this, routine);

    public void StopRoutine(Routine? routine) => RoutineRunner.Stop(routine);

    public void StopRoutine(IEnumerator routine) => RoutineRunner.Stop(this, routine);

    public void StopAllRoutines() => RoutineRunner.StopAll(this);

    /// <summary>Removes the component at the end of the frame.</summary>
    public void Destroy() => Graveyard.Add(this);

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        TearDown();
        SceneObject.Remove(this);
    }

    /// <summary>Runs the hooks that follow from the object's and the component's switches. Further calls do nothing.</summary>
    internal void Refresh()
    {
        if (IsDestroyed || SceneObject == null)
            return;
        if (SceneObject.IsActive && !_isCreated)
        {
            _isCreated = true;
            Guard.Call(this, static component => component.OnCreated());
        }

        // OnCreated may have switched the component or its object off, or destroyed it.
        var shouldRun = !IsDestroyed && _enabled && SceneObject.IsActive;
        if (shouldRun != IsRunning)
            Switch(shouldRun);
    }

    internal void Start()
    {
        if (IsStarted || !IsRunning)
            return;
        IsStarted = true;
        Guard.Call(this, static component => component.OnStarted());
    }

    internal void TearDown()
    {
        if (IsDestroyed)
            return;
        if (IsRunning)
            Switch(false);
        IsDestroyed = true;
        RoutineRunner.StopAll(this);
        if (_isCreated)
            Guard.Call(this, static component => component.OnDestroyed());
        _owned?.ForEach(static resource => resource.Dispose());
        _owned = null;
    }

    private void Switch(bool on)
    {
        IsRunning = on;
        if (on)
        {
            ComponentLoop.Add(this);
            Guard.Call(this, static component => component.OnEnabled());
        }
        else
        {
            ComponentLoop.Remove(this);
            Guard.Call(this, static component => component.OnDisabled());
        }
    }
}
