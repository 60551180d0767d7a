namespace Pallmere.Game.Ui;

/// <summary>Shows the picture of an item or object. A picture that arrives after another one was requested is ignored.</summary>
public abstract class BaseZoneImage : Component
{
    private const float FadeDuration = 0.5f;

    public Template? LoadingSpinnerTemplate;
    public bool FadeIn;

    [Install] private readonly AssetService _assetService = null!;
    [UiRef(Own = true)] private readonly Image _image = null!;
    private SceneObject? _loadingSpinner;

    /// <summary>Called with the picture after each change, or with null if there is none.</summary>
    public Action<Sprite?>? ImageLoadedCallback { get; set; }

    public Image Image => _image;

    public AssetService AssetService => _assetService;

    public Color Color { get => _image.Color; set => _image.Color = value; }

    public ImageMaterial? Material { get => _image.Material; set => _image.Material = value; }

    public bool IsGrey { get => _image.IsGrey; set => _image.IsGrey = value; }

    public bool RaycastTarget { get => _image.RaycastTarget; set => _image.RaycastTarget = value; }

    public bool PreserveAspect { get => _image.PreserveAspect; set => _image.PreserveAspect = value; }

    public Sprite? Sprite => _image.Sprite;

    protected bool IsLoaded { get; set; }

    /// <summary>Whether the picture fades in. Each load sets this.</summary>
    protected bool FadeInLoadedAsset { get; set; }

    protected abstract bool HasValidData();

    protected abstract void LoadAsset();

    protected override void OnEnabled()
    {
        // Without a running game, the picture stays the sample of its template.
        if (!_assetService.IsActive)
            return;
        Initialize();
        _assetService.RegisterOnTextureGenerationServiceCacheCleared(Initialize);
    }

    protected override void OnDisabled()
    {
        _image.Enabled = false;
        if (_assetService.IsActive)
            _assetService.UnRegisterOnTextureGenerationServiceCacheCleared(Initialize);
    }

    /// <summary>Loads the picture again, because something else is to be shown.</summary>
    protected void Reload()
    {
        IsLoaded = false;
        LoadSprite();
    }

    protected void AssignSprite(Sprite? sprite)
    {
        ShowSpinner(false);
        IsLoaded = true;
        _image.Sprite = sprite;
        _image.Enabled = true;
        if (FadeInLoadedAsset)
        {
            Color = Color.WithAlpha(0);
            Tween.Value(0, 1, FadeDuration, alpha => Color = Color.WithAlpha(alpha)).For(this).Play();
        }

        ImageLoadedCallback?.Invoke(sprite);
    }

    protected void ShowSpinner(bool isShown)
    {
        if (isShown && LoadingSpinnerTemplate != null)
            _loadingSpinner ??= LoadingSpinnerTemplate.Instantiate(SceneObject);
        if (_loadingSpinner != null)
            _loadingSpinner.ActiveSelf = isShown;
    }

    private void Initialize()
    {
        _image.Enabled = false;
        ShowSpinner(false);
        // A photograph is discarded when the quality of the graphics changes.
        if (!_image.Sprite.IsAlive())
            IsLoaded = false;
        LoadSprite();
    }

    private void LoadSprite()
    {
        if (_assetService is not { IsActive: true, IsInitialized: true })
            return;
        var isValid = HasValidData();
        _image.Enabled = isValid && IsLoaded;
        if (_image.Enabled)
            return;
        _image.Sprite = null;
        if (isValid)
            LoadAsset();
    }
}
