/*
 * Lets one view serve one request after another. Initialize stores a request and resets the flags,
 * Start hands the request to the view, and Extinguish stops and clears the view but keeps it for
 * the next request. The view is assigned from outside, and Start needs both it and an earlier
 * Initialize.
 */
namespace Pallmere.Game.World;

/// <summary>An instance of an effect's template, with the request that it currently serves.</summary>
public sealed class PooledVisualEffect(AssetReference assetReference)
{
    private VisualEffectEvent _request;

    public AssetReference AssetReference { get; } = assetReference;

    public VisualEffectView? View { get; set; }

    public bool IsLoaded => View != null;

    public bool IsStarted { get; private set; }

    public bool AbortedDuringLoading { get; set; }

    public VisualEffectDefinition EffectDefinition => _request.VisualEffectDefinition;

    public Transform? ReferenceTransform => _request.ReferenceTransform;

    private TransformFallback FallbackReferenceTransform { get; set; }

    public void Initialize(in VisualEffectEvent request)
    {
        _request = request;
        IsStarted = false;
        AbortedDuringLoading = false;
        // Taken when the request arrives, so that Start can pass it on beside the transform
        // itself, even if loading lies in between.
        FallbackReferenceTransform = TransformFallback.Of(request.ReferenceTransform);
    }

    public void Start()
    {
        IsStarted = true;
        // This throws if the view is still null, so IsLoaded must be true before Start is called.
        View!.Restart(
            ReferenceTransform, FallbackReferenceTransform, _request.PositionOffset, _request.RotationOffset, _request.LocalScale,
            _request.Layer,
            EffectDefinition.UseRotation, EffectDefinition.UseScale, EffectDefinition.FollowParent, EffectDefinition.PlayChildren,
            _request.PlaySounds);
    }

    public void Extinguish()
    {
        // Before a view has been assigned, both calls are skipped.
        View?.Stop();
        View?.Clear();
    }

    public void Destroy()
    {
        Extinguish();
        View?.SceneObject.Destroy();
    }
}
