namespace Pallmere.Game.World;

/// <summary>Shows the effects that animation events bring along, at the bone that their text names. Out of sight it shows none.</summary>
public sealed class VisualEffectTrigger : Component, IAnimationListener
{
    [Install] public IMessageHubService MessageHub = null!;

    private readonly Dictionary<string, Transform?> _boneLookup = [];
    private readonly List<Renderer> _renderers = [];

    /// <summary>For events that name no bone; its own object unless set.</summary>
    public Transform? ReferenceTransform { get; set; }

    public void NewEvent(AnimationEvent animationEvent)
    {
        if (animationEvent.Object is not VisualEffectDefinition definition || !IsInSight())
            return;
        var reference = FindBone(animationEvent.Text) ?? ReferenceTransform ?? Transform;
        MessageHub.Publish(definition.On(reference, SceneObject.Layer) with { PlaySounds = false });
    }

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => NewEvent(moment);

    private bool IsInSight()
    {
        // A figure gets its clothes after it has been made, and changes them.
        if (_renderers.Count == 0 || _renderers.Exists(static renderer => !renderer.IsAlive() || !renderer.IsRunning))
        {
            _renderers.Clear();
            SceneObject.GetAllInChildren(_renderers);
        }

        return _renderers.Exists(static renderer => renderer.IsVisible);
    }

    private Transform? FindBone(string path)
    {
        if (path == "")
            return null;
        if (!_boneLookup.TryGetValue(path, out var bone))
        {
            _boneLookup[path] = bone = path.Split('/')
                .Aggregate<string, SceneObject?>(SceneObject, static (above, name) => above?.Find(name))?.Transform;
        }

        return bone;
    }
}
