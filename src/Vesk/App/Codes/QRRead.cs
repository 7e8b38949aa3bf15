using Kiln;

namespace Vesk.App;

/// <summary>
/// Looks for a QR code in what the camera sees; without a camera it reads a picture file. It tells its end once, to
/// <see cref="OnFinish"/>, and whoever opened the scene closes it.
/// </summary>
public sealed class QRRead : Component
{
    const int Smallest = 16;
    const double Pause = 0.2;
    const long MostBytes = 32 * 1024 * 1024;

    static readonly RunScoped<Action<string, ResultType>?> onFinish = new();

    bool isOver;

    public enum ResultType
    {
        Success,
        CameraNone,
        Cancel
    }

    /// <summary>To be set before the scene is loaded. Hears the text that was read.</summary>
    public static Action<string, ResultType>? OnFinish
    {
        get => onFinish.Value;
        set => onFinish.Value = value;
    }

    public required DeviceCamera Camera { get; init; }

    /// <summary>Shows the camera's picture.</summary>
    public required RawImage ViewTexture { get; init; }

    public required AspectFitter AspectRatioFitter { get; init; }

    /// <summary>Marks where a code is looked for.</summary>
    public required Actor Frame { get; init; }

    /// <summary>Comes instead of the view when there is no camera.</summary>
    public required Actor FilePage { get; init; }

    /// <summary>Where a picture lies.</summary>
    public required TextField FileField { get; init; }

    public required SimplePressButtonPane FileButton { get; init; }
    public required SimplePressButtonPane CloseButton { get; init; }

    protected override void Awake()
    {
        CloseButton.SEName = "05";
        CloseButton.OnReactionComplete = _ => Finish("", ResultType.Cancel);
        FileButton.SEName = "01";
        FileButton.OnReactionComplete = _ => Run(ReadFile);
        FileField.Submitted = _ => Run(ReadFile);
        Camera.Open((int)Screen.Width, (int)Screen.Height);
        Run(Search);
    }

    protected override void Update()
    {
        var isMissing = Camera.IsMissing && !isOver;
        if (FilePage.ActiveSelf != isMissing) FilePage.ActiveSelf = isMissing;
        if (Camera.Texture is not { } texture || texture.Width <= Smallest || texture.Height <= Smallest) return;
        ViewTexture.Texture = texture;
        AspectRatioFitter.Ratio = (float)texture.Width / texture.Height;
        Frame.ActiveSelf = true;
        var range = CaptureRange.Of(texture.Width, texture.Height);
        Frame.Rect.SizeDelta = ViewTexture.Rect.Size * new System.Numerics.Vector2((float)range.Width / texture.Width, (float)range.Height / texture.Height);
    }

    async Task Search()
    {
        while (!isOver)
        {
            if (Camera.Texture is { Width: > Smallest and var width, Height: > Smallest and var height })
            {
                var pixels = Camera.Pixels;
                if (await Own(Task.Run(() => QRCodeHelper.Read(pixels, width, height, CaptureRange.Of(width, height)))) is { Length: > 0 } text) Finish(text, ResultType.Success);
            }
            await UnscaledSeconds(Pause);
        }
    }

    async Task ReadFile()
    {
        var path = PathOf(FileField.Text);
        if (path.Length == 0) return;
        FileField.Refuse(null);
        if (await Own(Task.Run(() => Read(path))) is { Length: > 0 } text) Finish(text, ResultType.Success);
        else FileField.Refuse(GameText.GetText("Label_Qr_NoCode"));
    }

    void Finish(string text, ResultType result)
    {
        if (isOver) return;
        isOver = true;
        CloseButton.Interactable = FileButton.Interactable = false;
        ViewTexture.Texture = null;
        Camera.Destroy();
        OnFinish?.Invoke(text, result);
    }

    /// <summary>File managers copy a file as an address, and some put it in quotation marks.</summary>
    static string PathOf(string text)
    {
        text = text.Trim().Trim('"', '\'');
        return Uri.TryCreate(text, UriKind.Absolute, out var address) && address.IsFile ? address.LocalPath : text;
    }

    static string? Read(string path)
    {
        try
        {
            var file = new FileInfo(path);
            return file.Exists && file.Length <= MostBytes && PictureFiles.Read(File.ReadAllBytes(path)) is { } picture ? QRCodeHelper.Read(picture) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or NotSupportedException or ArgumentException)
        {
            Log.Info($"The picture could not be read: {e.Message}");
            return null;
        }
    }
}
