using Pallmere.Engine.Canvas.Pictures;

namespace Pallmere.Backend.Campaigns;

public enum ImageState
{
    NotDownloaded = 0,
    Downloading = 1,
    Persisted = 2,
}

/// <summary>The picture of a campaign. It begins as an address, is saved as a file in the data folder, and becomes a texture.</summary>
public sealed class CachedWebImage(string? url)
{
    private string? _imagePath;

    public ImageState State { get; set; }

    public string ImageUrl { get; } = url?.StartsWith("//", StringComparison.Ordinal) == true ? "https:" + url : url ?? "";

    /// <summary>The picture, or null while it isn't loaded or if its bytes aren't one.</summary>
    public Sprite? Image { get; private set; }

    /// <summary>
    /// Converts the address to a file name. The address comes from outside, so everything that could name another folder is removed.
    /// </summary>
    public static string FileNameOf(string name) =>
        string.Concat(name.Where(letter => !char.IsControl(letter) && !"/:\\*?\"<>|".Contains(letter))).Replace('.', '_') + ".png";

    /// <summary>Saves the picture. If it can't be written, it is kept in memory.</summary>
    public void SaveImage(byte[] binaryImageData, string filename)
    {
        var path = Path.Combine(DataFolder.Path, FileNameOf(filename));
        if (CrmFiles.Try(() => SafeFile.Write(path, stream => stream.Write(binaryImageData))))
            _imagePath = path;
        else
            Decode(binaryImageData);
        State = ImageState.Persisted;
    }

    public void LoadTexture()
    {
        if (_imagePath != null && !CrmFiles.Try(() => Decode(File.ReadAllBytes(_imagePath))) && Image == null)
            State = ImageState.NotDownloaded;
    }

    public void UnloadTexture()
    {
        Image?.Dispose();
        Image = null;
    }

    public void DeleteImageFile()
    {
        // The picture isn't disposed, because a card that is closing still shows it.
        Image = null;
        if (_imagePath != null)
            CrmFiles.Try(() => SafeFile.Delete(_imagePath));
        _imagePath = null;
        State = ImageState.NotDownloaded;
    }

    private void Decode(byte[] bytes)
    {
        UnloadTexture();
        try
        {
            Image = Sprite.FromImageFile(ImageUrl, bytes);
        }
        catch (Exception exception) when (exception is InvalidDataException or ArgumentException)
        {
            CoreLogger.Warning(CrmLogger.Crm_Service, exception.Message);
        }
    }
}
