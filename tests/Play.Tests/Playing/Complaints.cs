/*
 * Gathers what goes wrong in a running game as strings in one queue, and throws the first
 * unforeseen one when ThrowIfUnexpected is called. The constructor hooks into the logger and two
 * static events, and Dispose unhooks them; OnLoadFailed, OnRefused and OnMessage take reports that
 * are handed to them from outside. Expect and Tolerate register parts of texts that may occur.
 * ThrowIfAwaited then checks that the expected ones came, but a complaint is only matched once it
 * leaves the queue, so ThrowIfUnexpected has to run before it.
 */
using System.Collections.Concurrent;

namespace Pallmere.Play.Tests;

public sealed class PlayFailedException(string message) : Exception(message);

/// <summary>
/// Collects everything that a running game only logs or shows: errors, exceptions, refused actions, messages without a text, and missing
/// texts, screens, pictures and models.
/// </summary>
internal sealed class Complaints : ICoreLoggerHandlerWarning, ICoreLoggerHandlerError, ICoreLoggerHandlerException, IDisposable
{
    private readonly ConcurrentQueue<string> _new = new();
    /// <summary>
    /// Maps a part of a complaint to whether it has come. A tolerated part starts with true, so
    /// ThrowIfAwaited doesn't ask for it.
    /// </summary>
    private readonly Dictionary<string, bool> _hasCome = [];

    public Complaints()
    {
        CoreLoggerEngineRedirect.Enable();
        CoreLogger.AddHandler(this);
        CoreLocalizationService.TextMissing += OnTextMissing;
        MissingScreen.Shown += OnScreenMissing;
    }

    public void Expect(string part) => _hasCome[part] = false;

    public void Tolerate(string part) => _hasCome[part] = true;

    public void ThrowIfUnexpected()
    {
        // The first complaint that matches no part ends the loop, and those behind it stay queued
        // for the next call.
        while (_new.TryDequeue(out var complaint))
        {
            if (!NoteExpected(complaint))
                throw new PlayFailedException(complaint);
        }
    }

    public void ThrowIfAwaited()
    {
        // If nothing is awaited, FirstOrDefault returns a default pair whose key is null, and the
        // pattern doesn't match.
        if (_hasCome.FirstOrDefault(static expected => !expected.Value).Key is { } part)
            throw new PlayFailedException($"The expected complaint \"{part}\" never came.");
    }

    public void Warning(Enum tag, object? message, object? context)
    {
        // Other warnings are dropped, since only this prefix tells of missing content. The
        // comparison is case-sensitive.
        if (message is string text && text.StartsWith("Missing Asset", StringComparison.Ordinal))
            _new.Enqueue(text);
    }

    public void WarningFormat(Enum tag, object? context, string message, object?[] args) { }

    public void Error(Enum tag, object? message, object? context) => _new.Enqueue($"The game logged an error: {message}");

    public void ErrorFormat(Enum tag, object? context, string message, object?[] args) => Error(tag, string.Format(message, args), context);

    public void Exception(Enum tag, Exception exception, object? context) => _new.Enqueue($"The game logged an exception: {exception}");

    public void OnLoadFailed(AssetHandle load) => _new.Enqueue($"The game could not load {load.Key}: {load.Error?.Message}");

    public void OnRefused(RefusedZoneActionEvent refusal) =>
        _new.Enqueue($"The game refused {refusal.Action.GetType().Name}: {refusal.Reason}");

    public void OnMessage(ShowNotificationTextEvent message)
    {
        // An empty text is accepted if a loaded TextSettings of the same rarity has override keys.
        if (message.Text == "" && !LoadedScenes.FindAll<TextSettings>().Any(
            settings => settings.Rarity == message.RarityLevel && settings.TextLocaKeyOverrides.Length > 0))
        {
            _new.Enqueue($"A message without words floats up: {message}");
        }
    }

    public void Dispose()
    {
        CoreLogger.RemoveHandler(this);
        CoreLocalizationService.TextMissing -= OnTextMissing;
        MissingScreen.Shown -= OnScreenMissing;
    }

    private bool NoteExpected(string complaint)
    {
        // One complaint can fulfil several parts: if "no text" and "shop" are registered, a
        // missing text "shop.title" marks both.
        var parts = _hasCome.Keys.Where(complaint.Contains).ToList();
        parts.ForEach(part => _hasCome[part] = true);
        return parts.Count > 0;
    }

    private void OnTextMissing(string key) => _new.Enqueue($"There is no text \"{key}\".");

    private void OnScreenMissing(IUiDefinition screen) => _new.Enqueue($"There is no screen \"{screen}\".");
}
