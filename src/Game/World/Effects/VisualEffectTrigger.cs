namespace Pallmere.Game.World;

/// <summary>
/// Shows the effects of animation events at the bone named in the event's text. It shows none while the model isn't visible.
/// </summary>
public sealed class VisualEffectTrigger : Component, IAnimationListener
{
    [Install] public IMessageHubService MessageHub = null!;

    private readonly Dictionary<string, Transform?> _boneLookup = [];
    private readonly List<Renderer> _renderers = [];

    /// <summary>The place of the effects whose events name no bone. By default it is the component's own object.</summary>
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
        // A character's clothes are added after it was created, and they change.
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
