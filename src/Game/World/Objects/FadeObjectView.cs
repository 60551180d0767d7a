namespace Pallmere.Game.World;

/// <summary>A view that draws its crops itself and fades with its object.</summary>
public interface ICropRenderView
{
    void SetPropertyBlock(ShaderValues propertyBlock);
    Bounds GetBounds();
}

/// <summary>Fades an object in and out as a whole.</summary>
public class FadeObjectView : Component
{
    public const float MinFadeDuration = 0.1f;

    // Particles go as soon as the object begins to vanish.
    private const float ParticleOpacity = 0.9f;

    public static readonly ShaderProperty FadeParamsId = Renderer.FadeProperty;

    private readonly List<Renderer> _meshRenderers = [];
    private readonly List<Renderer> _particleRenderers = [];
    private ShaderValues? _propertyBlock;
    private float _opacity = 1;
    private Tween? _tweener;

    /// <summary>A factor for every opacity.</summary>
    public float MaxOpacity { get; set; } = 1;

    public ICropRenderView? CropRenderView { get; set; }

    public float GetOpacity() => _opacity;

    /// <summary>At once. Particles stay as they are.</summary>
    public void SetOpacity(float opacity)
    {
        StopFading();
        _opacity = opacity;
        UpdateProperties();
    }

    /// <summary>A fade that still runs is completed first, with its call.</summary>
    public void FadeOpacityTo(float endOpacity, float duration, Action? onCompleteCallback = null)
    {
        UpdateRendererCache();
        StopFading();
        if (duration < MinFadeDuration)
        {
            _opacity = endOpacity;
            UpdateProperties();
            onCompleteCallback?.Invoke();
            return;
        }

        _tweener = Tween.Value(_opacity, endOpacity, duration, FadeStep).For(this);
        if (onCompleteCallback != null)
            _tweener.Then(onCompleteCallback);
        _tweener.Play();
    }

    /// <summary>The object jumps to the end of the running fade, whose call is made.</summary>
    public void StopFading()
    {
        var running = _tweener;
        _tweener = null;
        running?.Kill(complete: true);
    }

    public void UpdateProperties()
    {
        _propertyBlock ??= new ShaderValues();
        _propertyBlock.Set(FadeParamsId, new Vector4(_opacity * MaxOpacity, 0, 0, 0));
        foreach (var renderer in _meshRenderers)
        {
            // A renderer with values of its own isn't drawn together with its like.
            if (_opacity * MaxOpacity < 1)
                renderer.Values = _propertyBlock;
            else if (renderer.Values == _propertyBlock)
                renderer.Values = null;
        }

        CropRenderView?.SetPropertyBlock(_propertyBlock);
    }

    public IReadOnlyList<Renderer> GetMeshRenderers() => _meshRenderers;

    public Bounds GetBounds()
    {
        var bounds = new Bounds(Transform.Position, Vector3.Zero);
        foreach (var renderer in _meshRenderers)
        {
            if (renderer.IsAlive())
                bounds = bounds.Include(renderer.Bounds);
        }

        return CropRenderView == null ? bounds : bounds.Include(CropRenderView.GetBounds());
    }

    public void UpdateRendererCache()
    {
        _meshRenderers.Clear();
        _particleRenderers.Clear();
        SceneObject.GetAllInChildren(_meshRenderers);
        for (var i = _meshRenderers.Count - 1; i >= 0; i--)
        {
            if (_meshRenderers[i] is not ParticleRenderer)
                continue;
            _particleRenderers.Add(_meshRenderers[i]);
            _meshRenderers.RemoveAt(i);
        }

        UpdateProperties();
        UpdateParticleRenderers();
    }

    protected override void OnCreated() => UpdateRendererCache();

    private void FadeStep(float opacity)
    {
        _opacity = opacity;
        UpdateProperties();
        UpdateParticleRenderers();
    }

    private void UpdateParticleRenderers()
    {
        _particleRenderers.RemoveAll(static renderer => !renderer.IsAlive());
        for (var i = _particleRenderers.Count - 1; i >= 0; i--)
            _particleRenderers[i].Enabled = _opacity > ParticleOpacity;
    }
}

/// <summary>Its highest opacity may be animated.</summary>
[Spare]
public sealed class FadeObjectViewAnimatable : FadeObjectView
{
    // Unlike any other, so that the first frame shows what an animation has set by then.
    private float _lastMaxOpacity = float.NaN;

    [Install] public ITickProvider TickProvider = null!;

    protected override void OnEnabled() => TickProvider.Subscribe(Check, SubscriptionOrigin.Zone, TriggerType.OncePerFrameRealTime);

    protected override void OnDisabled() => TickProvider.Unsubscribe(Check, TriggerType.OncePerFrameRealTime);

    private void Check(float delta)
    {
        if (MathF.Abs(MaxOpacity - _lastMaxOpacity) < 1e-6f)
            return;
        _lastMaxOpacity = MaxOpacity;
        UpdateProperties();
    }
}
