namespace Pallmere.Game.World;

/// <summary>A view that draws its own crops and fades them with its object.</summary>
public interface ICropRenderView
{
    void SetPropertyBlock(ShaderValues propertyBlock);
    Bounds GetBounds();
}

/// <summary>Fades an object in and out as a whole.</summary>
public class FadeObjectView : Component
{
    public const float MinFadeDuration = 0.1f;

    // Particles disappear as soon as the opacity falls below this value.
    private const float ParticleOpacity = 0.9f;

    public static readonly ShaderProperty FadeParamsId = Renderer.FadeProperty;

    private readonly List<Renderer> _meshRenderers = [];
    private readonly List<Renderer> _particleRenderers = [];
    private ShaderValues? _propertyBlock;
    private float _opacity = 1;
    private Tween? _tweener;

    /// <summary>The highest opacity, by which every opacity is multiplied.</summary>
    public float MaxOpacity { get; set; } = 1;

    public ICropRenderView? CropRenderView { get; set; }

    public float GetOpacity() => _opacity;

    /// <summary>Sets the opacity at once. Particles aren't changed.</summary>
    public void SetOpacity(float opacity)
    {
        StopFading();
        _opacity = opacity;
        UpdateProperties();
    }

    /// <summary>Fades to an opacity. If a fade is still running, it is completed first, and its callback is called.</summary>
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

    /// <summary>Jumps to the end of the running fade and calls its callback.</summary>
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
            // Renderers with their own shader values can't be drawn in one batch, so they only get them while needed.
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

/// <summary>A fading object whose highest opacity can be animated.</summary>
[Spare]
public sealed class FadeObjectViewAnimatable : FadeObjectView
{
    // Differs from every number, so that the first frame already shows the animated opacity.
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
