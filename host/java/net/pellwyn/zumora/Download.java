package net.pellwyn.zumora;

import com.amazonaws.mobileconnectors.s3.transferutility.TransferUtility;
import com.parse.ParseException;
import java.io.IOException;
import java.io.InputStream;
import java.io.OutputStream;
import java.nio.file.Files;
import java.nio.file.Path;

// One object on its way from the storage into a file, a piece at a time, so that several can be on
// their way and each can be cancelled.
final class Download {
    private static final int PIECE = 256 * 1024;
    private static final String CALL = "aws_DownloadFile";
    // The game knows it by this text.
    private static final String NO_SUCH_OBJECT = "There is no such object";

    private final Services services;
    private final ZumoraActivity activity;
    private final TransferUtility transfers;
    private final int transfer;
    private final int id;
    private InputStream from;
    private OutputStream to;
    private long done;
    private long total;

    private Download(Services services, ZumoraActivity activity, TransferUtility transfers,
        int id) {
        this.services = services;
        this.activity = activity;
        this.transfers = transfers;
        this.id = id;
        transfer = transfers.begin();
    }

    // Returns the number by which the transfer can be cancelled.
    static int start(Services services, ZumoraActivity activity, TransferUtility transfers, int id,
        Path object, Path file) {
        Download download = new Download(services, activity, transfers, id);
        download.then(() -> download.open(object, file));
        return download.transfer;
    }

    // Does the next piece of work, unless the transfer was cancelled: its file may belong to
    // another one by now.
    private void then(Runnable work) {
        services.answers.execute(() -> {
            if (!transfers.whileRunning(transfer, work))
                close();
        });
    }

    private void open(Path object, Path file) {
        try {
            askNetwork();
            if (object == null)
                throw new IOException(NO_SUCH_OBJECT);
            total = Files.size(object);
            from = Files.newInputStream(object);
            to = Files.newOutputStream(file);
            next();
        } catch (IOException e) {
            end(e);
        }
    }

    private void next() {
        try {
            askNetwork();
            byte[] piece = from.readNBytes(PIECE);
            to.write(piece);
            done += piece.length;
            activity.awsCallbackDownloadProgress(id, done, total);
            if (piece.length == PIECE)
                then(this::next);
            else
                end(null);
        } catch (IOException e) {
            end(e);
        }
    }

    private void askNetwork() throws IOException {
        if (!services.network.isUp())
            throw new IOException("There is no network");
    }

    private void end(IOException failure) {
        close();
        services.answers.ask(CALL, () -> {
            if (failure != null)
                throw new ParseException(ParseException.INTERNAL, failure.getMessage());
            return null;
        }, (nothing, error) -> transfers.whileRunning(transfer, () -> {
            if (error == null)
                activity.awsCallbackDownloadSuccess(id);
            else
                activity.awsCallbackDownloadError(id, error.getMessage());
        }));
    }

    private void close() {
        try {
            if (from != null)
                from.close();
            if (to != null)
                to.close();
        } catch (IOException e) {
            System.err.println("A download couldn't be closed: " + e.getMessage());
        }
    }
}
