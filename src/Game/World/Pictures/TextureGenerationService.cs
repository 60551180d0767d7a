/*
 * Supplies pictures of zone types as textures or sprites. Get looks in the memory cache, then in
 * the local file cache, and otherwise queues a photograph; the finished photo is turned into a
 * texture of its own and written to a file, because the studio reuses its render target. Textures
 * and sprites have separate memory caches but share one file per zone type. The caches own their
 * pictures and dispose them on removal or clearing, so users have to fetch new ones after the
 * cache-cleared callback.
 */
namespace Pallmere.Game.World;

/// <inheritdoc cref="ITextureGenerationService"/>
public sealed partial class TextureGenerationService : BaseService<SpriteGeneratorServiceState>, ITextureGenerationService
{
    [Install] public IAssetService AssetService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    /// <summary>The template of the studio, which has a <see cref="RenderToTextureComponentBase"/> on its root.</summary>
    public required PrefabAssetReference RenderToTextureRig { get; init; }

    public void RegisterCacheClearedCallback(Action callback) => State.CacheClearedCallback += callback;

    public void UnRegisterCacheClearedCallback(Action callback) => State.CacheClearedCallback -= callback;

    public void GetSprite(Key zoneType, Action<Sprite?>? onLoadedCallback, IStateChartDoActivity? activity) =>
        Get(zoneType, FindSprite, KeepSprite, onLoadedCallback, activity);

    public void GetTexture(Key zoneType, Action<Texture?>? onLoadedCallback, IStateChartDoActivity? activity) =>
        Get(zoneType, FindTexture, KeepTexture, onLoadedCallback, activity);

    /// <summary>
    /// A picture that exists only as a file counts too, since a request can load it without a
    /// photograph.
    /// </summary>
    public bool IsTextureGenerated(Key zoneType) => State.TextureCache.ContainsKey(zoneType) || State.SpriteCache.ContainsKey(zoneType)
        || LocalTextureFileCache.ContainsTexture(NameOf(zoneType));

    public void RegenerateTexture(Key zoneType)
    {
        // A photograph that is being taken at the moment may still show the old look.
        (FindWaiting(zoneType) ?? Enqueue(new CaptureTask(zoneType))).CompleteCallback += photo =>
        {
            // A failed photograph leaves the old picture in place.
            if (photo != null)
                Replace(zoneType, photo);
        };
    }

    public void RemoveTexture(Key zoneType) => Remove(State.TextureCache, zoneType);

    public void RemoveSprite(Key zoneType) => Remove(State.SpriteCache, zoneType);

    public void ClearCaches(bool clearLocalTextureFileCache)
    {
        var state = State;
        // The queue is copied and emptied before any callback runs, so a request made by a
        // callback stays in the queue and isn't dropped as well. The task being photographed isn't
        // in the list and carries on.
        CaptureTask[] dropped = [.. state.Tasks];
        state.Tasks.Clear();
        // The pictures leave the caches at once, but this array keeps them until Announce disposes
        // them.
        IDisposable[] pictures = [.. state.SpriteCache.Values, .. state.TextureCache.Values];
        state.SpriteCache.Clear();
        state.TextureCache.Clear();
        if (clearLocalTextureFileCache)
            LocalTextureFileCache.Clear();
        // Null tells the waiting requesters that no picture will come; without it they would wait
        // forever.
        foreach (var task in dropped)
            task.CompleteCallback?.Invoke(null);
        CoroutineService.StartCoroutine(Announce());

        // Screens still draw the old pictures in this frame, so they are only discarded at its end.
        IEnumerator Announce()
        {
            yield return new WaitForEndOfFrame();
            Array.ForEach(pictures, static picture => picture.Dispose());
            // Runs after the caches are empty, so a listener that asks again can't receive a
            // disposed picture. The captured state is used because the service may have stopped by
            // now.
            state.CacheClearedCallback?.Invoke();
        }
    }

    protected override void StartService()
    {
        TickProvider.Subscribe(Tick, SubscriptionOrigin.System, TriggerType.OncePerFrameGameTime);
        MessageHub.Subscribe<ZoneCharacterChangedCustomizationEvent>(_ => RegenerateTexture(Key.PlayerCharacter), this);
    }

    protected override void StopService()
    {
        // Answers the waiting requests with null and keeps the files, so the pictures can be
        // loaded again after the next start.
        ClearCaches(clearLocalTextureFileCache: false);
        TickProvider.Unsubscribe(Tick, TriggerType.OncePerFrameGameTime);
        MessageHub.UnsubscribeAll(this);
    }

    private static string NameOf(Key zoneType) => RenderTextureUtils.GeneratedTexturePrefix + GameEnum.GetName(zoneType);

    private static void Remove<T>(Dictionary<Key, T> cache, Key zoneType) where T : IDisposable
    {
        if (!cache.Remove(zoneType, out var picture))
            return;
        // The file goes together with the cached picture; otherwise the next request would load
        // the removed picture from it again.
        LocalTextureFileCache.DeleteTexture(NameOf(zoneType));
        picture.Dispose();
    }

    private static Texture? Load(Key zoneType) => LocalTextureFileCache.ContainsTexture(NameOf(zoneType))
        ? LocalTextureFileCache.LoadTexture(LocalTextureFileCache.GetTexturePath(NameOf(zoneType)))
        : null;

    private static Texture Store(Key zoneType, RenderTarget photo)
    {
        var texture = RenderTextureUtils.ToTextureGPU(photo, NameOf(zoneType));
        LocalTextureFileCache.StoreTexture(texture);
        return texture;
    }

    /// <summary>
    /// Shared by sprites and textures, which only differ in how a picture is found and how a photo
    /// is kept. A picture that is found is delivered before this method returns, any other in a
    /// later frame.
    /// </summary>
    private void Get<T>(
        Key zoneType, Func<Key, T?> find, Func<Key, RenderTarget, T> keep, Action<T?>? onLoaded, IStateChartDoActivity? activity)
        where T : class
    {
        if (find(zoneType) is { } picture)
            Answer(picture);
        else
            Capture(zoneType).CompleteCallback += photo => Answer(photo == null ? null : keep(zoneType, photo));

        // Completes the activity even when the result is null, so a failed picture doesn't hold up
        // the state chart. The callback runs first and has the picture by then.
        void Answer(T? result)
        {
            onLoaded?.Invoke(result);
            activity?.Complete();
        }
    }

    private Sprite? FindSprite(Key zoneType)
    {
        if (State.SpriteCache.TryGetValue(zoneType, out var sprite))
            return sprite;
        // The loaded texture only serves to make the sprite and is disposed on return.
        using var stored = Load(zoneType);
        return stored == null ? null : State.SpriteCache[zoneType] = TextureUtils.ToSprite(stored)!;
    }

    /// <summary>
    /// A texture loaded from its file goes into the cache, so the file is read only once until it
    /// is removed or the caches are cleared.
    /// </summary>
    private Texture? FindTexture(Key zoneType) => State.TextureCache.GetValueOrDefault(zoneType)
        ?? (Load(zoneType) is { } stored ? State.TextureCache[zoneType] = stored : null);

    private Sprite KeepSprite(Key zoneType, RenderTarget photo)
    {
        // Several requests can wait for the same photo. The first callback stores the sprite, and
        // the later ones receive that same sprite.
        if (!State.SpriteCache.TryGetValue(zoneType, out var sprite))
        {
            using var texture = Store(zoneType, photo);
            return State.SpriteCache[zoneType] = TextureUtils.ToSprite(texture)!;
        }

        // A different size is only logged, and the cached sprite is still returned.
        if (sprite.Size != photo.Size)
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_Visual,
                $"Texture size mismatch for {GameEnum.GetName(zoneType)}. Cached: {sprite.Size.X}x{sprite.Size.Y}, "
                + $"Captured: {photo.Width}x{photo.Height}");
        }

        return sprite;
    }

    /// <summary>
    /// As with sprites, the first callback for a photo stores it and the later ones get the same
    /// texture.
    /// </summary>
    private Texture KeepTexture(Key zoneType, RenderTarget photo) =>
        State.TextureCache.GetValueOrDefault(zoneType) ?? (State.TextureCache[zoneType] = Store(zoneType, photo));

    /// <summary>
    /// Updates cached pictures in place instead of swapping them, so whoever already holds one sees
    /// the new look without asking again.
    /// </summary>
    private void Replace(Key zoneType, RenderTarget photo)
    {
        if (State.TextureCache.TryGetValue(zoneType, out var texture))
        {
            // The size comes first, because the photo can differ from the old texture, for example
            // after the texture scale has changed.
            TextureUtils.Resize(texture, photo.Width, photo.Height);
            photo.CopyColorTo(texture);
            LocalTextureFileCache.StoreTexture(texture);
        }
        else
        {
            // Also rewrites the file, so it doesn't keep the old look when only a sprite is
            // cached.
            KeepTexture(zoneType, photo);
        }

        if (State.SpriteCache.TryGetValue(zoneType, out var sprite))
            sprite.TakePictureOf(RenderTextureUtils.ToSprite(photo)!);
    }
}
